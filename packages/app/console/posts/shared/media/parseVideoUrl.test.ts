// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { parseVideoUrl } from './parseVideoUrl';

/**
 * Taken from the configuration that parseVideoUrl reads too, so the table holds for whichever
 * hosts are set.
 */
const { main, short } = EnvironmentConfig.videoSiteHosts;

// The id ends at the first character that is neither a word character nor a hyphen, such as & or a
// slash. Plain http, another subdomain, a leading space or a bare id match no prefix and give an
// empty string.
test.each([
  [`https://www.${main}/watch?v=a_B-9&t=3`, 'a_B-9'],
  [`https://${main}/watch?v=a_B-9`, 'a_B-9'],
  [`https://${main}/a_B-9/x`, 'a_B-9'],
  [`https://www.${main}/shorts/a_B-9?feature=share`, 'a_B-9'],
  [`https://${main}/live/a_B-9`, 'a_B-9'],
  [`https://${short}/a_B-9?si=x`, 'a_B-9'],
  [`http://${short}/a_B-9`, ''],
  [`https://m.${main}/watch?v=a_B-9`, ''],
  [`https://www.${main}/a_B-9`, ''],
  [` https://${short}/a_B-9`, ''],
  ['a_B-9', ''],
])('%s', (text, id) => {
  expect(parseVideoUrl(text)).toBe(id);
});
