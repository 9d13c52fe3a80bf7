/*
 * Runs the create hook against a small in-memory server whose requests end as scripted, and checks
 * both what the user hears and what exists afterwards. The table's inputs go one after another
 * through one mounted hook, so the doubt left by one try is what the next starts with. Creates and
 * corrections take their endings from one shared queue, looks from another, and a queue that runs
 * out answers "ok". The last two tests use the hook directly, for a yes-or-no look and for tries
 * shared by name.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { setCacheAccount } from '~/data/client/account';
import { OperationError, transportError } from '~/data/client/OperationError';
import { FirstVersionError } from '../messages/FirstVersionError';
import { getLocation } from '../router/location';
import { type Correction, useCreateOnce } from './useCreateOnce';

interface Mission {
  title: string;
  type: string;
}
type Kept = Mission & { id: number };

/**
 * How a request ends: "lost" after it was done, "broken" if the server failed then, "late" when it is done only once the next one
 * has come.
 */
type Ending = 'ok' | 'refused' | 'lost' | 'broken' | 'never sent' | 'late';

const fate = (ending: Ending) => {
  if (ending === 'refused')
    return new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });
  if (ending === 'broken') return new OperationError('', { graphQLErrors: [{ message: 'Internal server error' }] });
  return transportError(undefined);
};

/** A server that does nothing twice with one request id; `endings` say how it answers, one after the other. */
function startServer(endings: Ending[], looks: Ending[] = []) {
  // An older mission that looks just like input a. Only the count taken by before keeps find from
  // returning it: with 1 mission at the start, the search begins at index 1.
  const missions: Kept[] = [{ id: 0, title: 'a', type: 'quiz' }];
  const done = new Map<string, Kept>();
  const late: (() => void)[] = [];

  function add(mission: Mission, requestId: string) {
    // A repeated request id gets the mission it made before. That is the very object in the list,
    // so a later update shows there too.
    const kept = done.get(requestId) ?? { ...mission, id: missions.length };
    if (!done.has(requestId)) missions.push(kept);
    done.set(requestId, kept);
    return kept;
  }
  return {
    missions: () => missions.slice(1).map(({ title, type }) => `${title} ${type}`),
    async create(mission: Mission, requestId: string) {
      // What was late is done before this request gets its own ending, so "late" and then
      // "refused" leaves a mission made by the first try. Emptying the queue with splice keeps
      // anything from arriving twice.
      for (const arrive of late.splice(0)) arrive();
      const ending = endings.shift() ?? 'ok';
      if (ending === 'late') late.push(() => add(mission, requestId));
      const kept = ending === 'ok' || ending === 'lost' || ending === 'broken' ? add(mission, requestId) : undefined;
      if (ending !== 'ok' || !kept) throw fate(ending);
      return kept;
    },
    before: () => missions.length,
    async find({ title }: Mission, before: number) {
      const ending = looks.shift() ?? 'ok';
      if (ending !== 'ok') throw fate(ending);
      return missions.slice(before).find((mission) => mission.title === title);
    },
    async update(kept: Kept, { title }: Mission) {
      const ending = endings.shift() ?? 'ok';
      // The title changes even when the answer is then lost. The type stays as it was, as fixed in
      // tap tells the hook.
      if (ending !== 'refused') kept.title = title;
      if (ending !== 'ok') throw fate(ending);
    },
  };
}

const a = { title: 'a', type: 'quiz' };
const b = { title: 'b', type: 'quiz' };
const c = { title: 'b', type: 'place' };

/** Taps "Create" with each input, and gives what the artist hears, and what there is afterwards. */
async function tap(inputs: Mission[], endings: Ending[], looks: Ending[] = []) {
  const { missions, update, ...server } = startServer(endings, looks);
  const correction: Correction<Mission, Kept> = { update, fixed: () => ['type'], page: ({ id }) => `/missions/${id}` };
  const { result } = renderHook(() => useCreateOnce({ ...server, correction }));
  const told: string[] = [];
  function tell(error: unknown) {
    if (!(error instanceof FirstVersionError)) return (error as Error).message;
    error.openPage();
    return getLocation().pathname;
  }
  for (const input of inputs) {
    await result.current(input).then(
      () => told.push('done'),
      (error: unknown) => told.push(tell(error)),
    );
  }
  return { told, missions: missions() };
}

const lost = transportError(undefined).message;

// Each row holds the arguments of tap, what is heard and what exists. In the second row, looks
// come after the first try, before the second, and after its refusal. That third look is lost, so
// the second tap fails too. The third tap finds the mission without sending, and its "ok" stays
// unused.
test.each<[string, Parameters<typeof tap>, string[], string[]]>([
  [
    'a refusal because it is done',
    [
      [a, a],
      ['late', 'refused'],
    ],
    [lost, 'done'],
    ['a quiz'],
  ],
  [
    'refused because it is done, and nobody can tell',
    [
      [a, a, a],
      ['late', 'refused', 'ok'],
      ['ok', 'ok', 'lost'],
    ],
    [lost, lost, 'done'],
    ['a quiz'],
  ],
  ['made, though only what comes after it failed', [[a], ['broken']], ['done'], ['a quiz']],
  ['corrected meanwhile', [[a, b], ['lost'], ['lost']], [lost, 'done'], ['b quiz']],
  ['corrected, and the correction in doubt', [[a, b, b], ['lost', 'lost'], ['lost']], [lost, lost, 'done'], ['b quiz']],
  ['corrected in doubt, and changed back', [[a, b, a], ['lost', 'lost'], ['lost']], [lost, lost, 'done'], ['a quiz']],
  [
    'corrected where nothing can be changed, and sent again',
    [[a, c, c], ['lost'], ['lost']],
    [lost, '/missions/1', '/missions/1'],
    ['b quiz'],
  ],
  [
    'corrected, and the first never arrived',
    [
      [a, b],
      ['never sent', 'ok'],
    ],
    [lost, 'done'],
    ['b quiz'],
  ],
])('%s', async (_, taps, told, missions) => {
  expect(await tap(...taps)).toEqual({ told, missions });
});

test('whoever can only say whether it is done is asked after each try', async () => {
  const answers = [false, false, true];
  const create = vi.fn<() => Promise<boolean>>().mockRejectedValueOnce(fate('late')).mockRejectedValueOnce(fate('refused'));
  // The answers are used up in order: no after the lost try, no before the second, and yes after
  // the second was refused, which turns the refusal into success.
  const { result } = renderHook(() => useCreateOnce({ create, find: async () => answers.shift() }));
  await expect(result.current(undefined)).rejects.toThrow(lost);
  await result.current(undefined);
});

test('what is in doubt stays with a wizard of its own name, and goes with a form or an account', async () => {
  await setCacheAccount('ann');
  const { missions, update: _, ...server } = startServer(['lost', 'ok', 'lost', 'ok'], ['lost', 'ok', 'lost']);
  const open = (about?: string) => renderHook(() => useCreateOnce({ ...server, about })).result.current;
  await expect(open('trade')(a)).rejects.toThrow(lost);
  await open('trade')(a);
  expect(missions()).toEqual(['a quiz']);

  await open()(a);
  await expect(open('trade')(a)).rejects.toThrow(lost);
  await setCacheAccount('bob');
  await open('trade')(a);
  // One from the first two taps together, one from the unnamed form, one whose answer was lost
  // under "ann", and one under "bob", for whom that doubt no longer counts.
  expect(missions()).toHaveLength(4);
});
