interface StoredDraft<Value> {
  userId: string | undefined;
  value: Value;
}

/** Keeps a value in this tab over a redirect, as for linking Twitter. */
export function saveDraft(name: string, userId: string | undefined, value: unknown) {
  try {
    sessionStorage.setItem(name, JSON.stringify({ userId, value } satisfies StoredDraft<unknown>));
  } catch {
    // Then the user has to choose it again.
  }
}

/** Only the account that typed a draft gets it. */
export function readDraft<Value>(name: string, userId: string | undefined): Value | undefined {
  try {
    const draft: StoredDraft<Value> | null = JSON.parse(sessionStorage.getItem(name) ?? 'null');
    return draft?.userId === userId ? draft?.value : undefined;
  } catch {
    return undefined;
  }
}

export function removeDraft(name: string) {
  try {
    sessionStorage.removeItem(name);
  } catch {
    // There was none.
  }
}
