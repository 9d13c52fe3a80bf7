import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useRefetchUntilAnswered } from '~/core/forms/useRefetchUntilAnswered';
import { useMutation } from '~/data/client/useMutation';
import { type ConsoleRevenueQuery, OpenPayoutDocument } from './ConsoleRevenue.generated';

const inPayout = (data: ConsoleRevenueQuery | undefined) => data?.transactions?.edges[0]?.node.balanceInPayout ?? 0;

/**
 * Asks for the transfer of all that can be transferred, never for a second one by mistake. The amounts are read anew
 * afterwards, whatever the answer was; they are in doubt until then.
 */
export function useTransfer(shown: ConsoleRevenueQuery | undefined, readAmounts: () => Promise<{ data?: ConsoleRevenueQuery }>) {
  const [openPayout] = useMutation(OpenPayoutDocument);
  const [refetchUntilAnswered, isInDoubt] = useRefetchUntilAnswered(readAmounts);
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
      void refetchUntilAnswered();
    }
  }
  return { onApply, isInDoubt };
}
