/*
 * Checks that only the lowercase extension of the path decides, whatever the query or the fragment
 * contains.
 */
import { expect, test } from 'vitest';
import { isMp4Uri } from './isMp4Uri';

test.each([
  ['https://storage.example/a.mp4', true],
  ['https://storage.example/a.mp4?token=b.png', true],
  ['https://storage.example/a.mp4#t=1', true],
  ['https://storage.example/a.png?next=b.mp4', false],
  ['https://storage.example/a.MP4', false],
  ['https://storage.example/mp4', false],
])('%s', (address, isVideo) => {
  expect(isMp4Uri(address)).toBe(isVideo);
});
