/** A refusal of our own that the fan reads in the identity service's words. */
export const authFailure = (code: `auth/${string}`) => Object.assign(new Error(code), { code });
