/*
 * Plays out lost, broken and refused answers against `useSettle` and checks whether `settle`
 * resolves or which error it rejects with. Each test scripts two things: what `act` answers, and
 * what `isDone` sees when the server is asked. Several calls of the same `settle` are tries for
 * one state, so their order matters: what a failed try leaves behind decides how the next one
 * ends.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { OperationError, transportError } from '~/data/client/OperationError';
import { useSettle } from './useSettle';

const lost = transportError(undefined);
const broken = new OperationError('Internal server error', { graphQLErrors: [{ message: 'Internal server error' }] });
const refusal = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });

test.each<[string, failure: Error | null, isDone: boolean | Error, told: Error | null]>([
  ['done', null, true, null],
  ['in doubt, and it holds', lost, true, null],
  ['in doubt, and it does not hold', lost, false, lost],
  ['in doubt, and nobody can tell', lost, lost, lost],
  ['refused, since it holds already', refusal, true, null],
  ['refused', refusal, false, refusal],
])('%s', async (_, failure, isDone, told) => {
  const act = vi.fn(async () => {
    if (failure) throw failure;
  });
  const ask = async () => {
    if (isDone instanceof Error) throw isDone;
    return isDone;
  };
  const { result } = renderHook(() => useSettle({ act, isDone: ask }));
  const settled = result.current();
  await (told ? expect(settled).rejects.toBe(told) : settled);
});

test('a switch whose answer was lost is not turned back by another try', async () => {
  let isOn = false;
  const done = new Set<string>();
  const answers = [lost, lost, null];
  const looks = [lost, false, true];
  const turnOver = vi.fn(async (_: boolean, requestId: string) => {
    // Plays a server that remembers request ids: a second try with the same id doesn't turn the
    // switch back.
    if (!done.has(requestId)) isOn = !isOn;
    done.add(requestId);
    const failure = answers.shift();
    if (failure) throw failure;
  });
  // The server is slow: it tells of the change only later.
  const isDone = async () => {
    const look = looks.shift();
    if (look instanceof Error) throw look;
    return look ?? false;
  };
  const { result } = renderHook(() => useSettle({ act: turnOver, isDone }));
  await expect(result.current(true)).rejects.toBe(lost);
  await result.current(true);
  expect(isOn).toBe(true);
});

test.each([
  ['counts', false],
  ['does not, if something was sent since the first try that may have taken it back', true],
])('when nobody can look after a second try, its answer %s', async (_, isTakenBack) => {
  let look: boolean | Error = lost;
  const isDone = async () => {
    if (look instanceof Error) throw look;
    return look;
  };
  // The first call is rejected. The next one succeeds but makes looking fail from then on, so its
  // answer is all there is to go by.
  const claim = vi.fn(async () => void (look = lost)).mockRejectedValueOnce(lost);
  const { result } = renderHook(() => useSettle({ act: () => claim(), isDone }));
  await expect(result.current()).rejects.toBe(lost);
  // An act sent through another hook becomes the latest try, which makes the first one old: its
  // answer no longer counts.
  if (isTakenBack) await renderHook(() => useSettle({ act: async () => {}, isDone })).result.current();
  // A retry looks first. It must see false here, or `act` wouldn't be called again.
  look = false;
  await (isTakenBack ? expect(result.current()).rejects.toBe(lost) : result.current());
});

test.each([
  ['was not answered', lost],
  ['was answered by a server that broke down', broken],
])('a refusal is not told as long as an earlier try that %s may have been done', async (_, failure) => {
  let look: boolean | Error = false;
  const claim = vi.fn<() => Promise<void>>().mockRejectedValueOnce(failure);
  claim.mockImplementationOnce(async () => {
    look = lost;
    throw refusal;
  });
  const isDone = async () => {
    if (look instanceof Error) throw look;
    return look;
  };
  const { result } = renderHook(() => useSettle({ act: () => claim(), isDone }));
  await expect(result.current()).rejects.toBe(failure);
  // The refusal may mean that the first try was done. Since nobody can look, the failed look is
  // told instead.
  await expect(result.current()).rejects.toBe(lost);
  look = true;
  await result.current();
  // The third call saw that the state holds and didn't act again.
  expect(claim).toHaveBeenCalledTimes(2);
});
