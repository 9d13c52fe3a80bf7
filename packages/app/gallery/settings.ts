/**
 * Reads the gallery's theme, language and section from the page's query once, as the module loads,
 * and builds addresses that keep these choices.
 */
const query = new URLSearchParams(window.location.search);

function choose<Choice extends string>(name: string, choices: readonly Choice[]): Choice {
  // An absent or unknown value gives the first choice: `?lang=fr` becomes 'ja'.
  return choices.find((choice) => choice === query.get(name)) ?? choices[0];
}

export const themes = ['dark', 'light', 'tenant', 'artist'] as const;
export const languages = ['ja', 'en'] as const;

/** What the address chooses: `?theme=light&lang=en&section=icons`. */
export const settings = {
  theme: choose('theme', themes),
  lang: choose('lang', languages),
  section: query.get('section'),
};

export const addressWith = (change: Partial<Record<keyof typeof settings, string>>) => {
  // A null or empty section is left out, since `URLSearchParams` would write null as
  // "section=null".
  const { section, ...others } = { ...settings, ...change };
  return `?${new URLSearchParams({ ...others, ...(section && { section }) })}`;
};
