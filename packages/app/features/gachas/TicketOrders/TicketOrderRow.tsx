/*
 * Turns one ticket order into a row of the wallet's history, with a translated title and a signed
 * amount.
 */
import { HistoryRow } from '~/features/wallet/shared/HistoryRow';
import { useTranslator } from '~/locales/useTranslator';
import type { GachaTicketOrderBoxFragment } from './TicketOrders.generated';

export function TicketOrderRow({ order }: { order: GachaTicketOrderBoxFragment }) {
  const { t } = useTranslator('ticketOrders');
  const { title, formattedCreatedAt } = order;
  // A missing count is taken as 0, and 0 is no gain: 10 becomes `+10`, while 0 and -1 are passed
  // on as they are.
  const count = order.count ?? 0;
  const isGain = count > 0;
  return (
    <HistoryRow
      // A text key, which the cache derives from the order's type.
      title={title ? t(title as Parameters<typeof t>[0]) : undefined}
      date={formattedCreatedAt}
      amount={isGain ? `+${count}` : count}
      isGain={isGain}
    />
  );
}
