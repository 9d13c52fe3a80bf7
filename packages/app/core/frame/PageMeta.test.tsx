/*
 * Renders PageMeta with various titles and an empty description, and reads the results back from
 * the document.
 */
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { i18n, initI18n } from '~/locales/i18n';
import { PageMeta } from './PageMeta';

// The table below contains the translated site name and is built while the module loads, so
// translations must be ready first.
await initI18n();
const site = i18n.t('metaTitle');

test.each([
  [['ポスト詳細', 'Lirel'], `ポスト詳細 | Lirel | ${site}`],
  [['ポスト詳細', undefined], `ポスト詳細 | ${site}`],
  ['設定', `設定 | ${site}`],
  ['', site],
  [undefined, site],
])('%o is titled "%s"', (title, expected) => {
  render(<PageMeta title={title} />);
  expect(document.title).toBe(expected);
  expect(document.querySelector('[property="og:title"]')?.getAttribute('content')).toBe(expected);
});

test('an empty description stays empty', () => {
  render(<PageMeta description="" />);
  expect(document.querySelector('meta[name=description]')?.getAttribute('content')).toBe('');
});
