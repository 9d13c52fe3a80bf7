import type { CustomValidator } from 'joi';

/** For names and other texts that people read: `joi.string().custom(notBlank)` refuses a text of spaces only. */
export const notBlank: CustomValidator<string> = (value, helpers) => (/\S/.test(value) ? value : helpers.error('string.empty'));
