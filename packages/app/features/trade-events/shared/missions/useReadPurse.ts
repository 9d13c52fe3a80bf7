import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { gachaTicketId } from '~/features/gacha-store-wallet/shared/gachaTicketId';
import { PurseDocument } from '~/features/gacha-store-wallet/shared/Purse.generated';

/** The fan's tickets and points, now that there are more: no answer to a mission tells them. Nobody waits for it. */
export function useReadPurse() {
  const client = useGraphqlClient();
  return () => {
    client.query({ query: PurseDocument, variables: { gachaTicketId }, fetchPolicy: 'network-only' }).catch(() => undefined);
  };
}
