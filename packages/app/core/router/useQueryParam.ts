import { useState } from 'react';
import { useRouter } from './useRouter';

/** What is chosen on a screen, say a tab. It stands in the address as `key`, so that Back brings it again. */
export function useQueryParam<Choice extends string>(key: string, choices: readonly Choice[], usual = choices[0] as Choice) {
  const { router, location } = useRouter();
  const search = new URLSearchParams(location.search);
  const written = choices.find((choice) => choice === search.get(key)) ?? usual;
  // A page is drawn for its changed address only when there is time; whoever taps sees the choice at once.
  const [tapped, tap] = useState<Choice>();
  if (tapped === written) tap(undefined);

  function choose(choice: Choice) {
    tap(choice);
    search.set(key, choice);
    router.replace({ pathname: location.pathname, search: String(search), state: location.state });
  }
  return [tapped ?? written, choose] as const;
}
