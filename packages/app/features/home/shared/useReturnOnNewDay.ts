import { useEffect, useEffectEvent, useState } from 'react';

const hour = 3_600_000;

/** Where the days begin by which bonuses are given: at midnight in Japan. */
const today = () => Math.floor((Date.now() + 9 * hour) / (24 * hour));

/** Calls back when the fan returns to the application on a later day than the one on which it was last in front. */
export function useReturnOnNewDay(onReturn: () => unknown) {
  const [seen] = useState(() => ({ day: today() }));

  const look = useEffectEvent(() => {
    if (document.visibilityState === 'hidden' || seen.day === today()) return;
    seen.day = today();
    onReturn();
  });
  useEffect(() => {
    document.addEventListener('visibilitychange', look);
    return () => document.removeEventListener('visibilitychange', look);
  }, []);
}
