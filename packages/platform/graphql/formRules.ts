import { type FieldError, invalidInput, type LocalizedText } from './refusal.ts';

export const localized = (ja: string, en: string): LocalizedText => ({ ja, en });

/** Whether a text is neither blank nor longer than `max`. */
export const hasLength = (text: string | null | undefined, max: number) =>
  Boolean(text?.trim()) && (text as string).length <= max;

/** Server-side validation of a form: refuses the input with all errors, each for its field. */
export function assertValid(checks: [isWrong: boolean, field: string, message: LocalizedText][]) {
  const fieldErrors = checks
    .filter(([isWrong]) => isWrong)
    .map(([, field, message]): FieldError => ({ field, type: 'any.invalid', message }));
  const [first, ...others] = fieldErrors;
  if (first) throw invalidInput(first, ...others);
}
