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

/** Stores what was typed whenever the screen may be closed for good: with Back, with the tab, or with the application. */
export function useKeepBusinessDraft(getValues: () => BusinessInput) {
  const { user } = useCurrentUser();
  const userId = user?.uid;

  useEffect(() => {
    function keep() {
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
    // A tab that comes back into view may have slept while another artist signed in.
    const keepWhenHidden = () => document.visibilityState === 'hidden' && keep();
    document.addEventListener('visibilitychange', keepWhenHidden);
    window.addEventListener('pagehide', keep);
    return () => {
      document.removeEventListener('visibilitychange', keepWhenHidden);
      window.removeEventListener('pagehide', keep);
      keep();
    };
  }, [userId, getValues]);
}
