import type { CustomValidator } from 'joi';

/** A masked field shows spaces where digits are still missing. */
export const digitsOf = (masked: string) => masked.replace(/\D/g, '');

/** For masked fields: `joi.string().custom(digits(7))` wants seven digits without a gap. */
export const digits =
  (least: number, most = least): CustomValidator<string> =>
  (value, helpers) => {
    const { length } = /^\d*(?=\s*$)/.exec(value)?.[0] ?? '';
    if (length >= least && length <= most) return digitsOf(value);
    return helpers.error(least === most ? 'string.length' : 'string.min', { limit: least });
  };
