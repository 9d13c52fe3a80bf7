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

/** Keeps what is typed whenever the screen may close for good: on the way back, with the tab, with the application. */
export function useKeepBusinessDraft(getValues: () => BusinessInput) {
  const { user } = useCurrentUser();
  const userId = user?.uid;

  useEffect(() => {
    function keep() {
      // Signing out closes the screen, too, and has just emptied the device.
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
    document.addEventListener('visibilitychange', keep);
    window.addEventListener('pagehide', keep);
    return () => {
      document.removeEventListener('visibilitychange', keep);
      window.removeEventListener('pagehide', keep);
      keep();
    };
  }, [userId, getValues]);
}
