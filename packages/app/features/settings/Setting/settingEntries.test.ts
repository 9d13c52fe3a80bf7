/*
 * Checks which menu entries appear for each platform and application type, and how the version
 * line is put together.
 */
import { expect, test } from 'vitest';
import { settingEntries } from './settingEntries';
import { versionText } from './versionText';

test.each([
  ['a browser', { platform: 'web', applicationType: 'organization' }, ['paymentMethod', 'autoFollowSettings']],
  ['a phone app for one artist', { platform: 'ios', applicationType: 'standalone' }, ['pushNotification']],
  ['a web version for one artist', { platform: 'web', applicationType: 'standalone' }, ['paymentMethod']],
] as const)('%s', (_, options, expected) => {
  // Just the entries whose visibility varies are compared. The rest are shown in every case and
  // would only lengthen the expected lists.
  const changing = ['paymentMethod', 'pushNotification', 'autoFollowSettings'];
  const shown = settingEntries(options).filter((entry) => entry.shown && changing.includes(entry.title));
  expect(shown.map(({ title }) => title)).toEqual(expected);
});

/**
 * The build id is longer than six characters on purpose: '82d574aa91' has to come out as '82d574'.
 * The cases below also cover an empty id, which drops the brackets, and a staging build, which
 * adds its name.
 */
const build = { releaseVersion: '1.4.4', buildId: '82d574aa91', environment: 'production' };

test.each([
  [build, '1.4.4 (82d574)'],
  [{ ...build, buildId: '' }, '1.4.4'],
  [{ ...build, environment: 'staging' }, '1.4.4 (82d574) staging'],
])('version line %#', (record, text) => {
  expect(versionText(record)).toBe(text);
});
