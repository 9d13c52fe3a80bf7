/*
 * Parses each mail link as a URL: an unescaped "?" or "#" would move part of the address into
 * search or hash.
 */
import { expect, test } from 'vitest';
import { mailtoAddress } from './mailtoAddress';

test.each(['fan@example.com', 'r&d?100%@example.com', 'a+b#c@example.com'])('a mail program reads %s whole', (email) => {
  const { pathname, search, hash } = new URL(mailtoAddress(email));
  expect([decodeURIComponent(pathname), search, hash]).toEqual([email, '', '']);
});
