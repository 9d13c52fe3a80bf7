import type { ReactNode } from 'react';

/** The translator of the screen's texts. Written as a method, so that one that knows its own keys is taken too. */
export type Translate = { translate(key: string): string }['translate'];

/** The form's error entry for one field. */
export interface FieldError {
  type?: unknown;
  message?: ReactNode;
}

/** Keeps the helper line's height, so that a form doesn't move when messages come and go. */
export const blankLine = ' ';
