import { type FieldError, invalidInput, type LocalizedText } from './refusal.ts';

export const localized = (ja: string, en: string): LocalizedText => ({ ja, en });

export const hasLength = (text: string | null | undefined, most: number) =>
  Boolean(text?.trim()) && (text as string).length <= most;

/** Refuses what the form would, each fault at its field. */
export function assertValid(checks: [isWrong: boolean, field: string, message: LocalizedText][]) {
  const found = checks
    .filter(([isWrong]) => isWrong)
    .map(([, field, message]): FieldError => ({ field, type: 'any.invalid', message }));
  const [first, ...others] = found;
  if (first) throw invalidInput(first, ...others);
}
