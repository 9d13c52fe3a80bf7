/*
 * Supplies the business page with the registered data, the stored draft, the mutation and the
 * postal code search. `loading` and `failed` apply only while there is no data, so a refetch
 * leaves the record visible.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { type BusinessFormValues, toBusinessInput } from './businessFields';
import { BusinessEditDocument, ConsoleBusinessEditDocument } from './ConsoleBusinessEdit.generated';
import { toNationalNumber } from './toNationalNumber';
import { useBusinessDraft } from './useBusinessDraft';
import type { FoundPlace } from './usePostalCodeLookup';

/**
 * Rejects on a network failure or an answer that isn't JSON; `usePostalCodeLookup` catches that
 * and treats it like null.
 */
async function onGetAddressInfoByCode(code: string): Promise<FoundPlace[] | null> {
  const answer = await fetch(`${EnvironmentConfig.postalCodeUrl}search?zipcode=${encodeURIComponent(code)}`);
  return (await answer.json()).results;
}

export function useConsoleBusinessEdit() {
  const { data, loading, error } = useQuery(ConsoleBusinessEditDocument, { notifyOnNetworkStatusChange: true });
  const [update] = useMutation(BusinessEditDocument);
  const business = data?.artist?.business;

  return {
    state: {
      business: business && { ...business, phone: toNationalNumber(business.phone) },
      draft: useBusinessDraft(),
      loading: loading && !data,
      failed: !!error && !data && !loading,
    },
    actions: {
      // Flat form values become the nested input here, so the form can pass its own values
      // unchanged.
      onSubmit: (values: BusinessFormValues) => update({ variables: { updateBusinessInputs: toBusinessInput(values) } }),
      onGetAddressInfoByCode,
    },
  };
}
