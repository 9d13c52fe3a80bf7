import type { ReactNode } from 'react';
import { Router } from 'wouter';
import { navigate } from './location';
import { useShownPage } from './shownPage';

const useLinkLocation = (): [string, typeof navigate] => [useShownPage().location.pathname, navigate];

/** Leads the kit's links through our history; inside a screen they know its own page. */
export const LinkRouter = ({ children }: { children: ReactNode }) => <Router hook={useLinkLocation}>{children}</Router>;
