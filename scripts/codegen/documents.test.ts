/*
 * Reads the app's documents once for both tests and checks each direction: documents against the
 * schema, and the schema's fields against what the documents select.
 */
import { resolve } from 'node:path';
import { expect, test } from 'vitest';
import { findUsedFields } from './generate.ts';
import { findUnusedFields, readDocuments } from './readDocuments.ts';

const documents = readDocuments(resolve(import.meta.dirname, '../../packages/app'));

test('every document fits the schema', () => {
  expect(documents.problems).toEqual([]);
});

test('the schema offers nothing that no document asks for', () => {
  expect(findUnusedFields(documents, findUsedFields(documents))).toEqual([]);
});
