import type { FieldMergeFunction, FieldReadFunction, StoreObject } from '@apollo/client';
import type { CacheRules } from '../CacheRules';
import { storedValue } from '../inlineObjects';

/** If a smaller size is missing, the original is shown. */
const readSize: FieldReadFunction = (stored, { readField }) => stored ?? readField('uri');

/** Merges only data of the same image. Otherwise a new avatar would keep the old thumbnail. */
const mergeSameImage: FieldMergeFunction<StoreObject | null> = (existing, incoming, options) => {
  const stored = storedValue<StoreObject>(existing, options);
  return stored && incoming && stored.uri === incoming.uri ? options.mergeObjects(stored, incoming) : incoming;
};

const picture = { merge: mergeSameImage, fields: { smallUri: readSize, mediumUri: readSize, compressedUri: readSize } };

export const pictures: CacheRules = { policies: { Avatar: picture, Image: picture, Resource: picture } };
