import { useMessage } from '~/core/messages/useMessage';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import type { PortfolioConnectionFragment } from '~/data/documents/fragments/PortfolioConnection.generated';
import { PortfolioDocument } from './portfolio.generated';
import { judgeFailedUses } from './judgeFailedUses';
import { pickUsableTicketSerialIds } from './pickUsableTicketSerialIds';
import { UseTicketDocument } from './UseTicket.generated';

/**
 * Uses one ticket, or with `chooseCount` as many as are wanted, and tells a failure.
 * Resolves with how many are still to be used: a used ticket can't be given back, so the next try must ask for these only.
 */
export function useTickets(owned: PortfolioConnectionFragment | null | undefined) {
  const { showError } = useMessage();
  const [sendTicket] = useMutation(UseTicketDocument);
  const [readHolding] = useLazyQuery(PortfolioDocument, { fetchPolicy: 'network-only' });
  const itemId = owned?.item?.id ?? '';

  return async function onUseTicket(count: number, chooseCount: boolean) {
    const startedAt = Date.now();
    const wanted = chooseCount ? count : 1;
    const serialIds = pickUsableTicketSerialIds(owned?.serials ?? [], wanted);
    const answers = await Promise.all(
      serialIds.map((serialId) =>
        sendTicket({ variables: { inputs: { itemId, serialId } } }).then(
          () => [],
          (error: unknown) => [{ serialId, error }],
        ),
      ),
    );
    const failed = answers.flat();
    if (!failed.length) return wanted - serialIds.length;

    const { data } = await readHolding({ variables: { id: itemId } }).catch(() => ({ data: undefined }));
    const { left, error } = judgeFailedUses(failed, data?.portfolio?.serials ?? [], startedAt);
    if (error) showError(error);
    return left;
  };
}
