import { useEffect, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { type BusinessInput, getInputBusiness, setInputBusiness } from '~/core/storage/deviceStorage';
import { getCacheAccount } from '~/data/client/account';
import { digitsOf } from '../shared/digits';

/** What was typed on an earlier visit; undefined until it has been read. */
export function useBusinessDraft() {
  const [draft, setDraft] = useState<BusinessInput>();
  useEffect(() => void getInputBusiness().then(setDraft), []);
  return draft;
}

/** Stores what was typed whenever the screen may be about to close: by Back, with its tab, or with the application. */
export function usePersistBusinessDraft(getValues: () => BusinessInput) {
  const { user } = useCurrentUser();
  const userId = user?.uid;

  useEffect(() => {
    function persist() {
      // Signing out closes the screen as well, but has just removed all that was stored: nothing may be written after it.
      if (getCacheAccount() !== userId) return;
      const values = getValues();
      const { phone, postalCode, birthday } = values;
      void setInputBusiness({
        ...values,
        phone: digitsOf(phone),
        postalCode: digitsOf(postalCode),
        birthday: birthday ?? '',
      });
    }
    // Not when the tab comes back into view: another artist may have signed in meanwhile.
    const persistWhenHidden = () => document.visibilityState === 'hidden' && persist();
    document.addEventListener('visibilitychange', persistWhenHidden);
    window.addEventListener('pagehide', persist);
    return () => {
      document.removeEventListener('visibilitychange', persistWhenHidden);
      window.removeEventListener('pagehide', persist);
      persist();
    };
  }, [userId, getValues]);
}
