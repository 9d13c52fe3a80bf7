import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { gachaTicketId } from '~/features/gachas/shared/gachaTicketId';
import { PurseDocument } from '~/features/gachas/shared/Purse.generated';

/** Loads the fan's tickets and points again after a reward, since no mission's answer holds them. Nobody waits for it. */
export function useReadPurse() {
  const client = useGraphqlClient();
  return () => {
    client.query({ query: PurseDocument, variables: { gachaTicketId }, fetchPolicy: 'network-only' }).catch(() => undefined);
  };
}
