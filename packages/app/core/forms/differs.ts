const asText = (value: unknown) => (value instanceof Object ? JSON.stringify(value) : String(value ?? ''));

/** Whether two values differ as a field shows them: a typed "300" equals the stored 300, and an emptied text equals none. */
export const differs = (one: unknown, other: unknown) => asText(one) !== asText(other);
