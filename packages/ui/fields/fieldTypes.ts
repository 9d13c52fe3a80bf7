import type { ReactNode } from 'react';

/** Gives the screen's texts by key. Written as a method's type, it also accepts translators that only take certain keys. */
export type Translate = { translate(key: string): string }['translate'];

/** The form's error entry for one field. */
export interface FieldError {
  type?: unknown;
  message?: ReactNode;
}

/** Keeps the helper line's height, so that a form doesn't move when messages come and go. */
export const blankLine = ' ';
