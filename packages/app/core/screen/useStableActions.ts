import { useLayoutEffect, useMemo, useRef } from 'react';

type Actions = Record<string, ((...values: never[]) => unknown) | undefined>;

/**
 * Gives functions that stay the same, though the screen makes its own anew with each drawing. So a change redraws one row of a
 * long list and not all.
 */
export function useStableActions<Given extends Actions>(actions: Given): Given {
  const latest = useRef(actions);
  useLayoutEffect(() => {
    latest.current = actions;
  });
  const names = Object.keys(actions)
    .filter((name) => actions[name])
    .join();
  return useMemo(() => {
    const call = (name: string) => [name, (...values: never[]) => latest.current[name]?.(...values)];
    return Object.fromEntries(names ? names.split(',').map(call) : []);
  }, [names]);
}
