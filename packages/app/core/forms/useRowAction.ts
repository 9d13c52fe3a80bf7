import { useCallback, useRef } from 'react';

/**
 * Runs one act at a time for each thing of a list: a second tap would undo the first, or two answers overtake each other, and the
 * wrong one would stay. The function stays the same, for the rows of long lists.
 */
export function useRowAction() {
  const running = useRef(new Set<string>());
  return useCallback(async (id: string, act: () => Promise<unknown>) => {
    if (running.current.has(id)) return;
    running.current.add(id);
    await act().finally(() => running.current.delete(id));
  }, []);
}
