import { useEffect, useEffectEvent, useState } from 'react';
import { dayInJapan } from '~/data/dates/DateUtil';

/** Bonuses are given by the day in Japan. */
const today = () => dayInJapan(Date.now());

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
