import { createContext } from 'react';

/** Tells the spoken name of an icon button; the application answers in the user's language. */
export type NameIconButton = (member: string) => string;

export const IconButtonNames = createContext<NameIconButton>((member) => member);
