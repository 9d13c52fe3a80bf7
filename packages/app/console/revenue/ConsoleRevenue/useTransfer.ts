import { useState } from 'react';
import { untilAnswered } from '~/core/forms/untilAnswered';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ConsoleRevenueDocument, type ConsoleRevenueQuery, OpenPayoutDocument } from './ConsoleRevenue.generated';

const inPayout = (data: ConsoleRevenueQuery | undefined) => data?.transactions?.edges[0]?.node.balanceInPayout ?? 0;

/**
 * Asks for the transfer of all that can be transferred, never for a second one by mistake. The amounts are read anew
 * afterwards, whatever the answer was; they are in doubt until then.
 */
export function useTransfer(shown: ConsoleRevenueQuery | undefined) {
  const client = useGraphqlClient();
  const [openPayout] = useMutation(OpenPayoutDocument);
  const [isInDoubt, setIsInDoubt] = useState(false);
  const readAmounts = () => client.query({ query: ConsoleRevenueDocument, fetchPolicy: 'network-only' });
  const transferOnce = useCreateOnce({
    about: 'payout',
    create: async (_: void, requestId) => !!(await openPayout({ requestId })),
    before: () => inPayout(shown),
    find: async (_, before) => inPayout((await readAmounts()).data) > before,
  });

  async function onApply() {
    try {
      await transferOnce();
    } finally {
      setIsInDoubt(true);
      void untilAnswered(readAmounts, { isLocking: true }).then(() => setIsInDoubt(false));
    }
  }
  return { onApply, isInDoubt };
}
