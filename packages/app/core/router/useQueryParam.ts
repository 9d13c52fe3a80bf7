import { useState } from 'react';
import { useRouter } from './useRouter';

/** A choice on a screen, say its tab, that is kept in the URL as the query parameter `key`, so that Back restores it. */
export function useQueryParam<Choice extends string>(key: string, choices: readonly Choice[], defaultChoice = choices[0]) {
  const { router, location } = useRouter();
  const search = new URLSearchParams(location.search);
  const fromUrl = choices.find((choice) => choice === search.get(key)) ?? defaultChoice;
  // A page renders for its changed URL only when there is time, so the tapped choice is kept here and shown at once.
  const [tapped, setTapped] = useState<Choice>();
  if (tapped === fromUrl) setTapped(undefined);

  function choose(choice: Choice) {
    setTapped(choice);
    search.set(key, choice);
    router.replace({ pathname: location.pathname, search: String(search), state: location.state });
  }
  return [tapped ?? fromUrl, choose] as const;
}
