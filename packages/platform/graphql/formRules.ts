import { type FieldFault, invalidInput, type Told } from './refusal.ts';

export const told = (ja: string, en: string): Told => ({ ja, en });

export const hasLength = (text: string | null | undefined, most: number) =>
  Boolean(text?.trim()) && (text as string).length <= most;

/** Refuses what the form would, each fault at its field. */
export function demand(faults: [isWrong: boolean, field: string, message: Told][]) {
  const found = faults
    .filter(([isWrong]) => isWrong)
    .map(([, field, message]): FieldFault => ({ field, type: 'any.invalid', message }));
  const [first, ...others] = found;
  if (first) throw invalidInput(first, ...others);
}
