import { useLayoutEffect, useMemo, useRef } from 'react';

type Actions = Record<string, ((...values: never[]) => unknown) | undefined>;

/**
 * Keeps callbacks the same function from render to render, while they call the latest version. So a change renders one row of a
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
