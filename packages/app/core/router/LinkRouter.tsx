import type { ReactNode } from 'react';
import { Router } from 'wouter';
import { navigate } from './location';
import { useShownPage } from './shownPage';

const useLinkLocation = (): [string, typeof navigate] => [useShownPage().location.pathname, navigate];

/** Sends the kit's links through our own history. A link inside a screen takes that screen's address for the present one. */
export const LinkRouter = ({ children }: { children: ReactNode }) => <Router hook={useLinkLocation}>{children}</Router>;
