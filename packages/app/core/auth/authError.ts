/** An error of our own with a code of the identity service, so that the fan reads the text for that code. */
export const authError = (code: `auth/${string}`) => Object.assign(new Error(code), { code });
