import { useCallback, useRef } from 'react';

/**
 * Runs async actions of list rows, one at a time for each row: a second tap would undo the first, or two answers could arrive in
 * the wrong order. The returned function is stable, for the rows of long lists.
 */
export function useRowAction() {
  const running = useRef(new Set<string>());
  return useCallback(async (id: string, act: () => Promise<unknown>) => {
    if (running.current.has(id)) return;
    running.current.add(id);
    await act().finally(() => running.current.delete(id));
  }, []);
}
