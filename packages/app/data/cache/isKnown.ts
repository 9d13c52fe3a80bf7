import type { FieldFunctionOptions, Reference, StoreObject } from '@apollo/client';
import { objectTypes } from '../types/typeNames.generated';

const knownTypes = new Set(objectTypes);

/**
 * Where the schema leaves open what may come, a newer back end sends types that this version lacks. It has asked for none of their
 * fields, not even the id, so such an object counts as one that is gone.
 */
export function isKnown(object: Reference | StoreObject, readField: FieldFunctionOptions['readField']) {
  const type = readField<string>('__typename', object);
  return type === undefined || knownTypes.has(type);
}
