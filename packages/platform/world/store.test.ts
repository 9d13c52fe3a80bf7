/*
 * Tests the store from two sides: in memory, where each transaction level must roll back to its
 * own starting point, and through a started platform whose state must survive a restart. The first
 * test changes one table directly. The second works through control calls and GraphQL queries,
 * then damages the snapshot file to reach the fallback.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test, vi } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';
import { afterCommit, table, transaction } from './store.ts';

const purses = table<{ id: string; points: number }>('Purse');

test('leaves everything as it was when something throws, at each level', () => {
  purses.put({ id: 'a', points: 100 });
  const effect = vi.fn();
  transaction(() => {
    purses.patch('a', { points: 60 });
    const inner = () =>
      transaction(() => {
        purses.patch('a', { points: 0 });
        purses.put({ id: 'b', points: 60 });
        afterCommit(effect);
        throw new Error('refused');
      });
    expect(inner).toThrow('refused');
    // The inner level copied the rows at its first change, when a had 60 points, so its rollback
    // returns to 60, not to 100, and b is gone.
    expect(purses.all()).toEqual([{ id: 'a', points: 60 }]);
  });
  expect(() =>
    transaction(() => {
      purses.delete('a');
      throw new Error('refused');
    }),
  ).toThrow();
  expect(purses.all()).toEqual([{ id: 'a', points: 60 }]);
  // Checked after the outer commit, since effects wait for that anyway: this one was queued on the
  // inner level and dropped with it.
  expect(effect).not.toHaveBeenCalled();
  expect(() => transaction(() => Promise.resolve())).toThrow('cannot wait');
});

test('a world outlives a restart, and an unreadable snapshot starts the demo world', async () => {
  const platform = await startForTest();
  await platform.control('records', { type: 'User', id: 'user-rich', set: { displayName: 'Kept' } });
  await platform.control('clock', { advanceMs: 1000 * 60 * 60 * 24 });
  await platform.restart();
  const nameOf = async () => (await (await platform.signIn('rich'))('{ user { displayName } }')).user.displayName;
  const newest = async () =>
    (await platform.ask('{ organizationOfficialNotifications(pageInput: { limit: 1 }) { edges { node { id } } } }'))
      .organizationOfficialNotifications.edges[0].node.id;
  expect(await nameOf()).toBe('Kept');
  expect(await newest()).toBe('official-43');
  const file = join(platform.state, 'world.json');
  expect(readFileSync(file, 'utf8')).not.toContain('demo-password-1');

  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // Cut-off JSON makes the parser throw, so the file is set aside with one warning and the demo
  // data is filled in.
  await platform.restart(() => writeFileSync(file, '{"tables":'));
  expect(await nameOf()).toBe('みのり');
  expect(await newest()).toBe('official-12');
  expect(warn).toHaveBeenCalledOnce();
  await platform.close();
});
