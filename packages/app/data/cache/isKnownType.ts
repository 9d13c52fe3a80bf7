import { objectTypes } from '../types/typeNames.generated';

const known = new Set(objectTypes);

/**
 * Whether this version of the client knows a type. For interfaces and unions, a newer back end may send others. None of their
 * fields were queried, not even the id, so such an object is treated as deleted.
 */
export const isKnownType = (type: string | undefined) => type === undefined || known.has(type);
