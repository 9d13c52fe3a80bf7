import type { CustomValidator } from 'joi';

/** The digits typed into a masked field, which shows spaces where some are still missing. */
export const digitsOf = (masked: string) => masked.replace(/\D/g, '');

/** A validator for masked fields: `joi.string().custom(digits(7))` wants seven digits without a gap. */
export const digits =
  (min: number, max = min): CustomValidator<string> =>
  (value, helpers) => {
    const { length } = /^\d*(?=\s*$)/.exec(value)?.[0] ?? '';
    if (length >= min && length <= max) return digitsOf(value);
    return helpers.error(min === max ? 'string.length' : 'string.min', { limit: min });
  };
