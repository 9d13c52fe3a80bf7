import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { BankInput } from '~/data/types/schema.generated';
import { ConsoleBankEditDocument, UpdateBankDocument } from './ConsoleBankEdit.generated';

export function useConsoleBankEdit() {
  const { data, loading, error, refetch } = useQuery(ConsoleBankEditDocument, { notifyOnNetworkStatusChange: true });
  const [update] = useMutation(UpdateBankDocument);

  return {
    state: {
      bank: data?.artist?.bank,
      loading: loading && !data,
      onLoadAgain: error && !data && !loading ? () => refetch().catch(() => undefined) : undefined,
    },
    actions: { onSubmit: (inputs: BankInput) => update({ variables: { inputs } }) },
  };
}
