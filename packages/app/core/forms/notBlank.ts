import type { CustomValidator } from 'joi';

/** For names and other texts to be read: `joi.string().custom(notBlank)`. One of blanks only says nothing. */
export const notBlank: CustomValidator<string> = (value, helpers) => (/\S/.test(value) ? value : helpers.error('string.empty'));
