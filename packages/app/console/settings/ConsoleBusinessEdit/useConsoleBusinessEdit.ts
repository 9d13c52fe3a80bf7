import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { graphqlCache } from '~/data/cache/graphqlCache';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { type BusinessFormValues, toBusinessInput } from './businessFields';
import { BusinessEditDocument, ConsoleBusinessEditDocument } from './ConsoleBusinessEdit.generated';
import { toNationalNumber } from './toNationalNumber';
import { useBusinessDraft } from './useBusinessDraft';
import type { FoundPlace } from './usePostalCodeLookup';

// Here and not with the cache's other fields: the numbering plans of the world weigh too much for everybody's start.
graphqlCache.policies.addTypePolicies({ Business: { fields: { phone: { read: toNationalNumber } } } });

async function onGetAddressInfoByCode(code: string): Promise<FoundPlace[] | null> {
  const answer = await fetch(`${EnvironmentConfig.postalCodeUrl}search?zipcode=${encodeURIComponent(code)}`);
  return (await answer.json()).results;
}

export function useConsoleBusinessEdit() {
  const { data, loading, error, refetch } = useQuery(ConsoleBusinessEditDocument, { notifyOnNetworkStatusChange: true });
  const [update] = useMutation(BusinessEditDocument);

  return {
    state: {
      business: data?.artist?.business,
      draft: useBusinessDraft(),
      loading: loading && !data,
      onLoadAgain: error && !data && !loading ? () => refetch().catch(() => undefined) : undefined,
    },
    actions: {
      onSubmit: (values: BusinessFormValues) => update({ variables: { updateBusinessInputs: toBusinessInput(values) } }),
      onGetAddressInfoByCode,
    },
  };
}
