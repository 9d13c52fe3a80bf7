/*
 * Checks which parts of a text `Linkify` turns into links and where those links lead. The table
 * covers addresses that touch Japanese text, emoji or punctuation, and a further test covers a
 * very long unbroken text. The last test renders the same text for the web and for iOS, since the
 * platform decides between inner paths and full addresses.
 */
import { Capacitor } from '@capacitor/core';
import { render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { publicOrigin } from '../links/publicOrigin';
import { Linkify } from './Linkify';

test.each([
  ['https://example.com/liveをご覧ください。', ['https://example.com/live']],
  ['https://example.comで、example.jp/aは明日', ['https://example.com', 'https://example.jp/a']],
  ['詳しくはhttps://example.com/a.。次はhttps://example.jp/b', ['https://example.com/a', 'https://example.jp/b']],
  ['https://example.com/🎉 https://example.com/a🇯🇵', ['https://example.com/', 'https://example.com/a']],
  ['https://example.com/a（https://example.com/b）', ['https://example.com/a', 'https://example.com/b']],
  ['https://日本語.jp/歌 www.日本語.jp/歌', ['https://日本語.jp/歌', 'https://www.日本語.jp/歌']],
  ['awww.example.com', ['https://awww.example.com']],
  ['https://example.com/caf%C3%A9?a=1&b=é', ['https://example.com/caf%C3%A9?a=1&b=é']],
  ['https://example.com/aか、次はwww.example.jp/bで', ['https://example.com/a', 'https://www.example.jp/b']],
  ['info@example.comまで', []],
])('%s', (text, addresses) => {
  const { container } = render(<Linkify>{text}</Linkify>);
  expect(screen.queryAllByRole('link').map((link) => link.getAttribute('href'))).toEqual(addresses);
  expect(container.textContent).toBe(text);
});

test('hundreds of addresses without a blank between them do no harm', () => {
  const text = 'www.example.comと'.repeat(400);
  const { container } = render(<Linkify>{text}</Linkify>);
  expect(container.textContent).toBe(text);
  // The second link shows that each address ends before "と" instead of running on into the next
  // one.
  expect(screen.getAllByRole('link')[1]?.textContent).toBe('www.example.com');
});

test('on phones an address of one of our screens stays in the application, and all others open in a browser', () => {
  const elsewhere = `${publicOrigin}/licenses.md https://example.com/home`;
  const text = `${publicOrigin}/posts/p1?tab=a ${publicOrigin} ${elsewhere}`;
  const findTargets = () => screen.getAllByRole('link').map((link) => [link.getAttribute('href'), link.getAttribute('target')]);
  const outside = text.split(' ').map((address) => [address, '_blank']);
  const { unmount } = render(<Linkify>{text}</Linkify>);
  expect(findTargets()).toEqual(outside);
  // Without this, `screen` would also find the links of the first rendering.
  unmount();

  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('ios');
  render(<Linkify>{text}</Linkify>);
  // The first two addresses become paths without a target, the query included. The other two stay
  // as they were on the web: `/licenses.md` has our origin but is no screen.
  expect(findTargets()).toEqual([['/posts/p1?tab=a', null], ['/', null], ...outside.slice(2)]);
});
