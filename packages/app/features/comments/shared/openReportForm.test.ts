// @vitest-environment jsdom
import { expect, test } from 'vitest';
import { getReportFormUrl } from './openReportForm';

const request = { email: 'fan@example.com', contentType: 'post', contentId: 'p-1', userId: 'u-1', accountId: '@fan' };

test.each([
  ['fan+club@example.com', 'fan+club@example.com'],
  ['', ''],
  ['a&entry.4=admin@example.com', 'a%26entry.4=admin@example.com'],
  ['a#b%c d', 'a%23b%25c%20d'],
])('the form is given "%s" and nothing else', (email, written) => {
  const url = getReportFormUrl({ ...request, email });
  expect(url).toMatch(/\/report\?usp=pp_url&entry\.1=/);
  // The piece before the first "&entry." is the form's own URL. An ampersand left unescaped in the
  // second address would give a sixth piece, with a rival value for entry 4, the user id.
  expect(url.split('&entry.').slice(1)).toEqual([`1=${written}`, '2=post', '3=p-1', '4=u-1', '5=@fan']);
});
