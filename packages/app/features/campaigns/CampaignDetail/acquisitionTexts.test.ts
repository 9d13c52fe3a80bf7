/*
 * Checks the texts for no points, one way, two ways and rarity points against the English locale
 * file itself, so a change of wording there fails these tests too.
 */
import { beforeAll, expect, test } from 'vitest';
import en from '~/locales/en/campaignDetail.json';
import { addTextTable, i18n, initI18n } from '~/locales/i18n';
import ja from '~/locales/ja/campaignDetail.json';
import type { Translate } from '~/locales/TextTables';
import { acquisitionTexts } from './acquisitionTexts';

beforeAll(async () => {
  addTextTable('campaignDetail', { ja, en });
  await initI18n();
  // The expected texts are English, and the language can be set only once i18n is initialized.
  await i18n.changeLanguage('en');
});

/**
 * Binds the campaignDetail namespace, which acquisitionTexts leaves out of its calls.
 */
const t = ((key: string, values?: object) => i18n.t(key, { ...values }, 'campaignDetail')) as Translate<'campaignDetail'>;

test.each([
  ['nothing', null, []],
  ['one way', [{ type: 'item_buy', point: 5 }], ['Purchase an item +5pt']],
  [
    'two ways',
    [
      { type: 'gacha_roll', point: 10 },
      { type: 'item_buy', point: 5 },
    ],
    ['Draw Gacha +10pt', 'Purchase an item +5pt'],
  ],
  [
    'cards that count by their rarity, whatever else counts',
    [
      { type: 'gacha_roll', point: 10 },
      { type: 'item_rarity_rare', point: 5 },
    ],
    ['Points for the rarity of your cards'],
  ],
] as const)('%s', (_, points, texts) => {
  expect(acquisitionTexts(points, t)).toEqual(texts);
});
