import { expect, test } from 'vitest';
import { settingEntries } from './settingEntries';
import { versionText } from './versionText';

test.each([
  ['a browser', { platform: 'web', applicationType: 'organization' }, ['paymentMethod', 'autoFollowSettings']],
  ['a phone of one artist', { platform: 'ios', applicationType: 'standalone' }, ['pushNotification']],
  ['a browser with one artist', { platform: 'web', applicationType: 'standalone' }, ['paymentMethod']],
] as const)('%s', (_, surroundings, expected) => {
  const changing = ['paymentMethod', 'pushNotification', 'autoFollowSettings'];
  const shown = settingEntries(surroundings).filter((entry) => entry.shown && changing.includes(entry.title));
  expect(shown.map(({ title }) => title)).toEqual(expected);
});

const build = { releaseVersion: '1.4.4', buildId: '82d574aa91', environment: 'production' };

test.each([
  [build, '1.4.4 (82d574)'],
  [{ ...build, buildId: '' }, '1.4.4'],
  [{ ...build, environment: 'staging' }, '1.4.4 (82d574) staging'],
])('version line %#', (record, text) => {
  expect(versionText(record)).toBe(text);
});
