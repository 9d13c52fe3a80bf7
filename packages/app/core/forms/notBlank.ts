import type { CustomValidator } from 'joi';

/** Joi rule for names and other texts that people read: `joi.string().custom(notBlank)` refuses a text of spaces only. */
export const notBlank: CustomValidator<string> = (value, helpers) => (/\S/.test(value) ? value : helpers.error('string.empty'));
