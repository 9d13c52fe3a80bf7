import type { ReactNode } from 'react';

/** The translator of the screen's texts. As a method's type it also accepts translators with typed keys. */
export type Translate = { translate(key: string): string }['translate'];

/** The form's error entry for one field. */
export interface FieldError {
  type?: unknown;
  message?: ReactNode;
}

/** Keeps the helper line's height, so that a form doesn't move when messages come and go. */
export const blankLine = ' ';
