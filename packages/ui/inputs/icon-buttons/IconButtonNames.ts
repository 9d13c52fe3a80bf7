import { createContext } from 'react';
import type { IconButtonMember } from './iconButtonTable';

/** Returns the accessible name of an icon button; the application provides it in the user's language. */
export type NameIconButton = (member: IconButtonMember) => string;

export const IconButtonNames = createContext<NameIconButton>((member) => member);
