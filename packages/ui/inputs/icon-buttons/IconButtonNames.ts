import { createContext } from 'react';
import type { IconButtonMember } from './iconButtonTable';

/** Tells the spoken name of an icon button; the application answers in the user's language. */
export type NameIconButton = (member: IconButtonMember) => string;

export const IconButtonNames = createContext<NameIconButton>((member) => member);
