import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { WalletDocument } from './Wallet.generated';

export function useWallet() {
  const { showError } = useMessage();
  const { data } = useQuery(WalletDocument, { onError: showError });
  return {
    /** Null until the server has told it; that isn't the same as none. */
    state: { pointBalance: data ? (data.prepaidPointBalance?.formattedPrepaidPointBarance ?? '0') : null },
    actions: {},
  };
}
