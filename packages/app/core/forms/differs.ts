/** The value as a field shows it: a typed "300" equals the stored 300, and an emptied text equals none. */
const written = (value: unknown) => (value instanceof Object ? JSON.stringify(value) : String(value ?? ''));

export const differs = (one: unknown, other: unknown) => written(one) !== written(other);
