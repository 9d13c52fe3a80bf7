/*
 * Runs the i18next wrapper on some of the application's tables and on a small one, `trial`, whose
 * texts cover edge cases of placeholders, nesting and fallbacks. The set-up registers tables on
 * both sides of `initI18n`, so that both branches of `addTextTable` are used. All tests share one
 * i18next instance and thus its language, so those that switch to English rely on the reset to
 * Japanese after each test.
 */
import { act, render } from '@testing-library/react';
import { afterEach, beforeAll, expect, test } from 'vitest';
import enMembershipUser from './en/consoleMembershipUser.json';
import enFirebaseCapacitorAuth from './en/firebaseCapacitorAuth.json';
import enMessage from './en/message.json';
import { addTextTable, i18n, initI18n } from './i18n';
import jaMembershipUser from './ja/consoleMembershipUser.json';
import jaFirebaseCapacitorAuth from './ja/firebaseCapacitorAuth.json';
import jaMessage from './ja/message.json';
import jaNftCreateModal from './ja/nftCreateModal.json';
import { useTranslator } from './useTranslator';

beforeAll(() => {
  // Japanese only: the case "a table without English" needs it that way.
  addTextTable('nftCreateModal', { ja: jaNftCreateModal });
  // Needs no `await`: with `initAsync: false` and the resources at hand, i18next is initialized
  // when the call returns. The tables below are therefore added to the running instance.
  void initI18n();
  // A table may also come with a later bundle.
  addTextTable('message', { ja: jaMessage, en: enMessage });
  addTextTable('firebaseCapacitorAuth', { ja: jaFirebaseCapacitorAuth, en: enFirebaseCapacitorAuth });
  addTextTable('consoleMembershipUser', { ja: jaMembershipUser, en: enMembershipUser });
  // English has only `low`, `up` and `date`, so its other keys show the order of the fallbacks:
  // Japanese of this table, then `common`. `cancel` also exists in `common`; getting '' for it
  // proves that an empty text counts as found.
  addTextTable('trial', {
    ja: {
      date: '{{- date}}まで',
      name: '{{name}}さん',
      both: '$t(name) $t(common:gacha)',
      empty: '',
      cancel: '',
      onlyHere: '日本語',
    },
    en: { low: '$t(common:gacha, lowercase)', up: '$t(common:gacha, uppercase)', date: 'until {{- date}}' },
  });
});
afterEach(() => i18n.changeLanguage('ja'));

// `main.tsx` depends on this: it passes `i18n.language` to `setDateLocale` right after calling
// `initI18n`, without waiting.
test('the first language is there as soon as the start has run', () => {
  expect(i18n.language).toBe('ja');
});

// Each row has a title, language, key, values and the expected text. In `trial:both`, `$t(name)`
// has no prefix, so it is looked up in `trial`, the namespace that `i18n.t` took from the outer
// key, and gives "Aさん"; `$t(common:gacha)` names its own table and gives "ガチャ".
test.each([
  ['a slash is no markup', 'ja', 'trial:date', { date: '2023/04/01' }, '2023/04/01まで'],
  ['a name with markup characters', 'ja', 'trial:name', { name: 'AC/DC & <b>' }, 'AC/DC & <b>さん'],
  ['a value is not scanned again', 'ja', 'trial:name', { name: '$t(common:gacha) {{x}}' }, '$t(common:gacha) {{x}}さん'],
  ['a placeholder nobody fills stays', 'ja', 'trial:name', {}, '{{name}}さん'],
  ['a value of nothing', 'ja', 'trial:name', { name: null }, 'さん'],
  ['a value that is not there yet', 'ja', 'trial:date', { date: undefined }, 'まで'],
  ['nested texts of the same and of another table', 'ja', 'trial:both', { name: 'A' }, 'Aさん ガチャ'],
  ['a formatter', 'en', 'trial:low', {}, 'gacha'],
  ['another formatter', 'en', 'trial:up', {}, 'GACHA'],
  ['Japanese of the same table before the common table', 'en', 'trial:cancel', {}, ''],
  ['a text only in Japanese', 'en', 'trial:onlyHere', {}, '日本語'],
  ['the common table last', 'en', 'trial:gacha', {}, 'Gacha'],
  ['a table without English', 'en', 'nftCreateModal:title', {}, (jaNftCreateModal as { title?: string }).title ?? 'title'],
  ['an unknown key', 'ja', 'trial:nobody', {}, 'nobody'],
  [
    'a key with dots inside groups',
    'ja',
    'message:consolePostCreate.resource.video.string.empty',
    {},
    jaMessage.consolePostCreate.resource['video.string.empty'],
  ],
  [
    'a key that ends with a dot',
    'ja',
    'firebaseCapacitorAuth:errors.A failure occurs in Twitter sign in.',
    {},
    'Twitter認証に失敗しました。',
  ],
] as const)('%s', async (_, language, key, values, text) => {
  await i18n.changeLanguage(language);
  expect(i18n.t(key, values)).toBe(text);
});

// The colon in "at 12:30" belongs to the data and must not be read as the end of a namespace.
test('a list gives the first text that exists, else its last key', () => {
  expect(i18n.t(['category_event', 'event'])).toBe('イベント');
  expect(i18n.t(['category_new', 'at 12:30'])).toBe('at 12:30');
  expect(i18n.t('category_new', 'a text of last resort')).toBe('a text of last resort');
});

// `CancelText` has no props and its parent doesn't render again, so only the subscription in
// `useTranslator` can bring the new text.
test('every mounted text follows a change of the language', async () => {
  function CancelText() {
    return <p>{useTranslator().t('cancel')}</p>;
  }
  const { container } = render(<CancelText />);
  expect(container.textContent).toBe('閉じる');
  // `act` waits for the change and for the render that it causes; without it the old text could
  // still be there.
  await act(() => i18n.changeLanguage('en'));
  expect(container.textContent).toBe('Cancel');
});
