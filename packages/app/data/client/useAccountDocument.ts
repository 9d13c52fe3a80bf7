import type { TypedDocumentNode } from '@apollo/client';
import { useSyncExternalStore } from 'react';
import { onAccountChange } from './account';

let turn = 0;
onAccountChange((_account, previous) => {
  if (previous !== undefined) turn += 1;
});

/** Counts the changes of the account, and draws again with each. */
export const useAccountTurn = () => useSyncExternalStore(onAccountChange, () => turn);

const copies = new WeakMap<object, { turn: number; copy: object }>();

/**
 * The document under another identity for each account. The library starts afresh with it: an open screen drops what it
 * showed to the account before, and asks again for the present one.
 */
export function useAccountDocument<Data, Variables>(document: TypedDocumentNode<Data, Variables>) {
  const current = useAccountTurn();
  if (current === 0) return document;
  const known = copies.get(document);
  if (known?.turn === current) return known.copy as typeof document;
  const copy = { ...document };
  copies.set(document, { turn: current, copy });
  return copy;
}
