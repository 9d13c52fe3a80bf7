import { useMessage } from '~/core/messages/useMessage';
import { leavesOpen } from '~/data/client/OperationError';
import { forgetRequest, sendOnce } from '~/data/client/openRequests';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import type { PortfolioConnectionFragment } from '~/data/documents/fragments/PortfolioConnection.generated';
import { type FailedUse, isUsed, judgeFailedUses } from './judgeFailedUses';
import { pickUsableTicketSerialIds } from './pickUsableTicketSerialIds';
import { PortfolioDocument } from './portfolio.generated';
import { UseTicketDocument } from './UseTicket.generated';

/** A day, in milliseconds: below a hall there may be no connection for long. */
const longestTry = 86_400_000;

/**
 * Uses one ticket, or with `chooseCount` as many as are wanted, and tells a failure.
 * Resolves with how many are still to be used: a used ticket can't be given back, so the next try must ask for these only.
 */
export function useTickets(owned: PortfolioConnectionFragment | null | undefined) {
  const { showError } = useMessage();
  const [sendTicket] = useMutation(UseTicketDocument);
  const [readHolding] = useLazyQuery(PortfolioDocument, { fetchPolicy: 'network-only' });
  const itemId = owned?.item?.id ?? '';

  /** Gives the failure, if there is one. A fan who swipes again isn't refused by the own first try, as another phone is. */
  async function swipe(serialId: string) {
    let requestId = '';
    try {
      await sendOnce({ act: `ticket ${serialId}`, keptFor: longestTry }, (id) => {
        requestId = id;
        return sendTicket({ variables: { inputs: { itemId, serialId } }, requestId });
      });
      return [];
    } catch (error) {
      return [{ serialId, requestId, error }];
    }
  }

  return async function onUseTicket(count: number, chooseCount: boolean) {
    const wanted = chooseCount ? count : 1;
    const serialIds = pickUsableTicketSerialIds(owned?.serials ?? [], wanted);
    const answers = await Promise.all(serialIds.map(swipe));
    const failed = answers.flat();
    if (!failed.length) return wanted - serialIds.length;

    const { data } = await readHolding({ variables: { id: itemId } }).catch(() => ({ data: undefined }));
    const serials = data?.portfolio?.serials ?? [];
    // What is used by now may have been used on another phone. The same request once more uses nothing, and tells.
    const isInDoubt = ({ serialId, error }: FailedUse) => leavesOpen(error) && isUsed(serials, serialId);
    const judged = await Promise.all(failed.map((use) => (isInDoubt(use) ? swipe(use.serialId) : [use])));
    const { unused, error } = judgeFailedUses(judged.flat(), serials);
    // Whoever shows it now is let in: another tab mustn't hear the same answer for somebody else.
    for (const use of failed) if (!unused.includes(use)) forgetRequest(use.requestId);
    if (error) showError(error);
    return unused.length;
  };
}
