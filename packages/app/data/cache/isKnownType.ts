import { objectTypes } from '../types/typeNames.generated';

const known = new Set(objectTypes);

/**
 * Where the schema leaves open what may come, a newer back end sends types that this version lacks. It has asked for none of their
 * fields, not even the id, so such an object counts as one that is gone.
 */
export const isKnownType = (type: string | undefined) => type === undefined || known.has(type);
