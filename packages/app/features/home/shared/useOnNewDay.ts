import { useEffect, useEffectEvent, useState } from 'react';

const hour = 3_600_000;

/** The number of the current day. Bonuses are given by the day in Japan. */
const today = () => Math.floor((Date.now() + 9 * hour) / (24 * hour));

/** Calls back when the fan returns to the application on a later day than the one on which it was last in front. */
export function useOnNewDay(onReturn: () => unknown) {
  const [seen] = useState(() => ({ day: today() }));

  const handleVisibilityChange = useEffectEvent(() => {
    if (document.visibilityState === 'hidden' || seen.day === today()) return;
    seen.day = today();
    onReturn();
  });
  useEffect(() => {
    document.addEventListener('visibilitychange', handleVisibilityChange);
    return () => document.removeEventListener('visibilitychange', handleVisibilityChange);
  }, []);
}
