import { useLayoutEffect, useMemo, useRef } from 'react';

type Actions = Record<string, ((...values: never[]) => unknown) | undefined>;

/** The screen makes its functions anew with each drawing; with these, a change draws one row of a long list again and not all. */
export function useSteady<Given extends Actions>(actions: Given): Given {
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
