import { useState } from 'react';
import { onAccountChange } from '~/data/client/account';
import { leavesOpen } from '~/data/client/OperationError';
import { createRequestId } from '~/data/client/requestId';

/** An act that was sent, say a comment, while nobody knows yet whether the server has done it. */
export interface Try<Input> {
  input: Input;
  /** A second try of the same input is sent with the same id, since the server may still be working on the first. */
  requestId: string;
  /** A request of this try got no answer, or one from a server that broke down: the act may have been done, or may still be. */
  isLost?: boolean;
}

const named = new Map<string, Try<unknown>[]>();
onAccountChange(() => named.clear());

/**
 * The open tries of one thing. With a name they are kept for the account, whatever screen is open. Without one they belong to
 * the form on this screen: whoever leaves it and fills in another form makes a new thing.
 */
export function useTries<Tried extends Try<unknown>>(about: string | undefined) {
  const [own] = useState<Tried[]>([]);
  return () => {
    const tries = about === undefined ? own : ((named.get(about) ?? []) as Tried[]);
    if (about !== undefined) named.set(about, tries);
    return tries;
  };
}

/** For a wizard, whose steps share a name. Call it when the wizard is left: the next one makes a new thing. */
export const forgetTries = (about: string) => void named.delete(about);

export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The try of this input, or a new one. */
export function openTry<Input, More extends object>(tries: (Try<Input> & More)[], input: Input, more: More) {
  const earlier = tries.find((tried) => isSame(tried.input, input));
  if (earlier) return earlier;
  const tried: Try<Input> & More = { input, requestId: createRequestId(), ...more };
  tries.push(tried);
  return tried;
}

/** Call it with the failure of each request. A refusal ends the try, unless an earlier request of the same try got no answer. */
export function failTry<Tried extends Try<unknown>>(tries: Tried[], tried: Tried, error: unknown) {
  if (leavesOpen(error)) tried.isLost = true;
  const place = tries.indexOf(tried);
  if (place >= 0 && !tried.isLost) tries.splice(place, 1);
}
