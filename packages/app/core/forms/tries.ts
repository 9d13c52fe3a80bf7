import { useState } from 'react';
import { onAccountChange } from '~/data/client/account';
import { createRequestId } from '~/data/client/requestId';

/** An act that was sent, and of which nobody knows yet what became. */
export interface Try<Input> {
  input: Input;
  /** Another try of the same carries it too, for the server may still be at work on this one. */
  requestId: string;
}

const named = new Map<string, Try<unknown>[]>();
onAccountChange(() => named.clear());

/**
 * The open tries of one thing. Under a name they stay with the account, whatever screen is open; without one they belong to
 * the form on this screen, and whoever leaves it and fills in another one makes a new thing.
 */
export function useTries<Tried extends Try<unknown>>(about: string | undefined) {
  const [own] = useState<Tried[]>([]);
  return () => {
    const tries = about === undefined ? own : ((named.get(about) ?? []) as Tried[]);
    if (about !== undefined) named.set(about, tries);
    return tries;
  };
}

/** For a wizard, whose steps share a name: it is left, and the next one makes a new thing. */
export const forgetTries = (about: string) => void named.delete(about);

export const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

/** The try of this input, or a new one. */
export function openTry<Input, More extends object>(tries: (Try<Input> & More)[], input: Input, more: More) {
  const earlier = tries.find((tried) => isSame(tried.input, input));
  if (earlier) return earlier;
  const tried = { input, requestId: createRequestId(), ...more };
  tries.push(tried);
  return tried;
}

/** It is known what became of it. */
export function closeTry<Tried>(tries: Tried[], tried: Tried) {
  const place = tries.indexOf(tried);
  if (place >= 0) tries.splice(place, 1);
}
