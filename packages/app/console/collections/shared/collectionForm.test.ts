/*
 * Checks collectionRules by changing one thing at a time in a valid form and looking for the one
 * error this should cause.
 */
import { get } from 'react-hook-form';
import { beforeEach, expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { initI18n } from '~/locales/i18n';
import { collectionNftDefaults, collectionRules, newCollectionForm } from './collectionForm';

// The rules translate their labels, so the translations have to be set up first.
beforeEach(() => initI18n());

/**
 * Takes any value, since an input delivers text and not a number.
 */
const royalty = (value: unknown) => ({ nft: { ...collectionNftDefaults, chains: [{ chainName: '', royalty: value }] } });

test.each([
  ['everything', {}, ''],
  ['a title of 31 letters', { title: 'x'.repeat(31) }, 'title'],
  ['a description of 501 letters', { description: 'x'.repeat(501) }, 'description'],
  ['no picture', { thumbnailPath: '' }, 'thumbnailPath'],
  ['a royalty of 9.5, as typed', royalty('9.5'), ''],
  ['a royalty of 10.5', royalty('10.5'), 'nft.chains.0.royalty'],
  ['a royalty below nothing', royalty('-1'), 'nft.chains.0.royalty'],
])('a collection with %s', (_, change, wrong) => {
  const filled = { ...newCollectionForm, title: '春', description: '緑', thumbnailPath: 'tmp/1' };
  const { errors } = validate(collectionRules, { ...filled, ...change }, 'ja');
  // Counts top-level fields, so a wrong royalty deep inside nft is one error as well.
  expect(Object.keys(errors)).toHaveLength(wrong ? 1 : 0);
  if (wrong) expect(get(errors, wrong)).toHaveProperty('message');
});
