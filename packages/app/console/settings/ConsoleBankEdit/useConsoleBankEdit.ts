/*
 * Loads the registered bank account and offers the mutation that replaces it. `loading` and
 * `failed` both require missing data, so a refetch keeps the record on show, and a retry after an
 * error counts as loading, not as failed.
 */
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { BankInput } from '~/data/types/schema.generated';
import { ConsoleBankEditDocument, UpdateBankDocument } from './ConsoleBankEdit.generated';

export function useConsoleBankEdit() {
  const { data, loading, error } = useQuery(ConsoleBankEditDocument, { notifyOnNetworkStatusChange: true });
  const [update] = useMutation(UpdateBankDocument);

  return {
    state: {
      bank: data?.artist?.bank,
      loading: loading && !data,
      failed: !!error && !data && !loading,
    },
    actions: { onSubmit: (inputs: BankInput) => update({ variables: { inputs } }) },
  };
}
