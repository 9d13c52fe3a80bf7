import { useRouter } from './useRouter';

/** What is chosen on a screen, say a tab. It stands in the address as `key`, so that Back brings it again. */
export function useAddressChoice<Choice extends string>(key: string, choices: readonly Choice[], usual = choices[0] as Choice) {
  const { router, location } = useRouter();
  const search = new URLSearchParams(location.search);
  const chosen = choices.find((choice) => choice === search.get(key)) ?? usual;

  function choose(choice: Choice) {
    search.set(key, choice);
    router.replace({ pathname: location.pathname, search: String(search), state: location.state });
  }
  return [chosen, choose] as const;
}
