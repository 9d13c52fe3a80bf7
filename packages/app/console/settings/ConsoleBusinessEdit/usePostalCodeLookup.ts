import { useEffect, useRef } from 'react';

const debounceDelay = 1000;
const codeLength = 7;

export interface FoundPlace {
  /** Prefecture, city and town. Some codes stand for a whole city and have no town. */
  address1?: string;
  address2?: string;
  address3?: string;
}

/**
 * Looks a postal code up one second after its last digit was typed. `initialCode`, with which the form starts, isn't looked up.
 * An answer for a code that has been changed since is dropped.
 */
export function usePostalCodeLookup(
  initialCode: string,
  find: (code: string) => Promise<readonly FoundPlace[] | null>,
  onFound: (place: FoundPlace) => void,
) {
  const latest = useRef({ code: initialCode, timer: 0 });
  useEffect(() => () => clearTimeout(latest.current.timer), []);

  function reset(code = '') {
    clearTimeout(latest.current.timer);
    latest.current = { code, timer: 0 };
  }

  function onChange(code: string) {
    if (code === latest.current.code) return;
    reset(code);
    if (code.length !== codeLength) return;
    const request = latest.current;
    request.timer = window.setTimeout(async () => {
      // If the service fails, the artist types the address.
      const [place] = (await find(code).catch(() => null)) ?? [];
      if (place && latest.current === request) onFound(place);
    }, debounceDelay);
  }

  return { onChange, reset };
}
