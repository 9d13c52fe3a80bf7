import type { Root } from 'joi';

/** The same for all forms: with another limit where a password is chosen, the login would refuse it. */
const maxLength = 30;

/** For the password that a user chooses. */
export const newPassword = (joi: Root) => joi.string().min(8).max(maxLength);

/** For the password that a user has. Older ones are shorter. */
export const ownPassword = (joi: Root) => joi.string().min(6).max(maxLength);
