import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { WalletDocument } from './Wallet.generated';

export function useWallet() {
  const { showError } = useMessage();
  const { data, error, refetch } = useQuery(WalletDocument, { onError: showError });
  return {
    state: {
      /** Null until it is loaded; that isn't the same as none. */
      pointBalance: data ? (data.prepaidPointBalance?.formattedPrepaidPointBarance ?? '0') : null,
      account: data?.user,
      failed: !!error && !data,
    },
    actions: { refetch },
  };
}
