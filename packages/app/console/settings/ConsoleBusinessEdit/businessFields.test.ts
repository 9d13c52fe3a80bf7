/*
 * Checks the birthday rule against a clock set to 23:30 on 1 May 2026 (month 4, counted from
 * zero): that day still passes, the next fails with the Japanese message.
 */
import { expect, test, vi } from 'vitest';
import { validate } from '~/core/forms/validate';
import { emptyBusiness } from '~/core/storage/deviceStorage';
import { initI18n } from '~/locales/i18n';
import { businessRules } from './businessFields';

test.each([
  ['2000/02/29', undefined],
  ['2026/05/01', undefined],
  ['2026/05/02', '誕生日は2026/05/01以前の日時です。'],
])('born on %s', (birthday, message) => {
  initI18n();
  vi.setSystemTime(new Date(2026, 4, 1, 23, 30));
  expect(validate(businessRules, { ...emptyBusiness, birthday }, 'ja').errors.birthday?.message).toBe(message);
  vi.useRealTimers();
});
