import { useEffect, useRef } from 'react';

const pause = 1000;
const wholeCode = 7;

export interface FoundPlace {
  /** Prefecture, city and town. Some codes stand for a whole city and have no town. */
  address1?: string;
  address2?: string;
  address3?: string;
}

/**
 * Looks a postal code up one second after its last digit was typed. `known` is the code that the form starts with: it isn't
 * looked up. An answer for a code that has been changed since is dropped.
 */
export function usePostalCodeLookup(
  known: string,
  find: (code: string) => Promise<readonly FoundPlace[] | null>,
  onFound: (place: FoundPlace) => void,
) {
  const wanted = useRef({ code: known, timer: 0 });
  useEffect(() => () => clearTimeout(wanted.current.timer), []);

  function forget(code = '') {
    clearTimeout(wanted.current.timer);
    wanted.current = { code, timer: 0 };
  }

  function follow(code: string) {
    if (code === wanted.current.code) return;
    forget(code);
    if (code.length !== wholeCode) return;
    const request = wanted.current;
    request.timer = window.setTimeout(async () => {
      // If the service fails, the artist types the address.
      const [place] = (await find(code).catch(() => null)) ?? [];
      if (place && wanted.current === request) onFound(place);
    }, pause);
  }

  return { follow, forget };
}
