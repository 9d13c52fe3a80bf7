/** An error with a Firebase error code, for which the user gets the same message. */
export const authError = (code: `auth/${string}`) => Object.assign(new Error(code), { code });
