/*
 * Checks the row's whole text for an item with only a type: fallbacks for rarity and number, and
 * no word for an untranslated type.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { ItemAttributes } from './ItemAttributes';

test.each([
  ['audio', '音声'],
  ['a type that this version has no translation for', ''],
])('%s', async (type, word) => {
  await initI18n();
  const { container } = render(<ItemAttributes item={{ type }} />);
  expect(container.textContent).toBe(`レアリティ-発行枚数∞タイプ${word}`);
});
