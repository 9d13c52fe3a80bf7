import { useRef } from 'react';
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
  /** What was on its way to the bank before. */
  const before = useRef<number>(null);
  const transferOnce = useCreateOnce<void, boolean>(
    async () => !!(await openPayout()),
    async () => inPayout((await readAmounts()).data) > (before.current ?? 0),
  );

  async function onApply() {
    before.current ??= inPayout(shown);
    try {
      await transferOnce();
      before.current = null;
    } finally {
      void refetchUntilAnswered();
    }
  }
  return { onApply, isInDoubt };
}
