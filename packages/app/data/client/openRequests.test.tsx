/*
 * Repeats one act after different failures and compares the ids that `sendOnce` hands out: with
 * the same id, the server can recognize another try.
 */
import { beforeEach, expect, test } from 'vitest';
import { OperationError, transportError } from './OperationError';
import { sendOnce } from './openRequests';

const lost = transportError(undefined);
const broken = new OperationError('Internal server error', {
  graphQLErrors: [{ message: 'Internal server error', extensions: { code: 'INTERNAL_SERVER_ERROR' } as object }],
});
const refused = new OperationError('No', { graphQLErrors: [{ message: 'No', extensions: { userMessage: 'No' } }] });

beforeEach(() => localStorage.clear());

test.each<[string, failures: Error[], isSame: boolean]>([
  ['the answer got lost', [lost], true],
  ['the server broke, maybe after it was done', [broken], true],
  ['a refusal', [refused], false],
  ['a refused second try, since the first may still arrive', [lost, refused], true],
])('the next try after %s: whether it is the same to the server', async (_, failures, isSame) => {
  const ids: string[] = [];
  // The closing `null` stands for a try that succeeds. With `[lost, refused]` three ids are
  // collected: the refusal of a repeated request doesn't forget it, so the third equals the first.
  // After `[refused]` alone, the second id is new.
  for (const failure of [...failures, null]) {
    const sent = sendOnce({ act: 'draw', keptFor: 60_000 }, async (requestId) => {
      ids.push(requestId);
      if (failure) throw failure;
    });
    await (failure ? expect(sent).rejects.toBe(failure) : sent);
  }
  expect(ids.at(-1) === ids[0]).toBe(isSame);
});
