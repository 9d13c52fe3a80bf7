/*
 * Reads the business form's draft from device storage and writes it back when the page is left.
 */
import { useEffect, useState } from 'react';
import { type BusinessInput, getInputBusiness, setInputBusiness } from '~/core/storage/deviceStorage';
import { usePersistOnLeave } from '../../shell/usePersistOnLeave';
import { digitsOf } from '../shared/digits';

/** What was typed on an earlier visit; undefined until it has been read. */
export function useBusinessDraft() {
  const [draft, setDraft] = useState<BusinessInput>();
  // `void` keeps the promise from being returned, as React expects an effect to return a cleanup
  // function or nothing.
  useEffect(() => void getInputBusiness().then(setDraft), []);
  return draft;
}

/**
 * Stores phone and postal code through `digitsOf`, which the form also applies before a lookup, so
 * a restored code counts as unchanged.
 */
export function usePersistBusinessDraft(getValues: () => BusinessInput) {
  usePersistOnLeave(() => {
    const values = getValues();
    const { phone, postalCode, birthday } = values;
    void setInputBusiness({
      ...values,
      phone: digitsOf(phone),
      postalCode: digitsOf(postalCode),
      birthday: birthday ?? '',
    });
  });
}
