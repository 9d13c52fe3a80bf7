/*
 * Compares the local fields declared in the schema file with those the cache rules compute, so
 * that neither side can have one the other lacks.
 */
import { readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { Kind, parse } from 'graphql';
import { expect, test } from 'vitest';
import { cacheRules } from './createCache';

test('each field that documents may mark with @client is computed', () => {
  const { definitions } = parse(readFileSync(resolve(import.meta.dirname, '../local.graphql'), 'utf8'));
  const computed = cacheRules.flatMap(({ fields = {} }) =>
    Object.entries(fields).flatMap(([type, ofType]) => Object.keys(ofType).map((field) => `${type}.${field}`)),
  );
  const declared = definitions.flatMap((node) =>
    node.kind === Kind.OBJECT_TYPE_EXTENSION && node.name.value !== 'Query'
      ? (node.fields ?? []).map((field) => `${node.name.value}.${field.name.value}`)
      : [],
  );
  // Order doesn't count, but duplicates do: a field computed by two subjects fails as well.
  expect(computed.sort()).toEqual(declared.sort());
});
