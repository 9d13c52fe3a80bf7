import type { CustomValidator } from 'joi';

/** A masked field shows blanks in the places that are still open. */
export const digitsOf = (masked: string) => masked.replace(/\D/g, '');

/** For masked fields: `joi.string().custom(digits(7))`. Only digits count, and a gap between them is one too few. */
export const digits =
  (least: number, most = least): CustomValidator<string> =>
  (value, helpers) => {
    const { length } = /^\d*(?=\s*$)/.exec(value)?.[0] ?? '';
    if (length >= least && length <= most) return digitsOf(value);
    return helpers.error(least === most ? 'string.length' : 'string.min', { limit: least });
  };
