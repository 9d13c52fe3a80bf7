/*
 * Shows one point transaction as a row of the wallet's history. The type selects a title and an
 * icon from a table; a type that isn't in it, such as `consume:expired`, gets no icon and its
 * description as the title.
 */
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { HistoryRow } from '../shared/HistoryRow';
import type { PrepaidPointBoxFragment } from './PointOrders.generated';

const transactionTypes = {
  'get:charge': { title: 'pointCharge', Icon: Icons.Point },
  'consume:purchase': { title: 'itemPurchase', Icon: Icons.OwnedItems },
  'consume:gacha': { title: 'gachaDraw', Icon: Icons.Point },
  'get:login': { title: 'loginBonus', Icon: Icons.Point },
  'consume:tip': { title: 'tip', Icon: Icons.Tip },
  'get:missionReward': { title: 'missionClear', Icon: Icons.Point },
} as const;

/**
 * `hasOwn` ignores inherited names: with `in`, a type such as "toString" would count as known.
 */
const isKnown = (type: string | null): type is keyof typeof transactionTypes => !!type && Object.hasOwn(transactionTypes, type);

export function PointTransactionRow({ transaction }: { transaction: PrepaidPointBoxFragment }) {
  const { t } = useTranslator('walletHistory');
  const { type, description, transactionPrepaidPoint, formattedTransactionPrepaidPoint, formattedCreatedAt } = transaction;
  const known = isKnown(type) ? transactionTypes[type] : undefined;
  // The sign decides about a gain: 50 is one, while -50, 0 and a missing amount aren't.
  return (
    <HistoryRow
      icon={known ? <known.Icon /> : null}
      title={known ? t(known.title) : description}
      description={type === 'get:missionReward' ? description : undefined}
      date={formattedCreatedAt}
      amount={formattedTransactionPrepaidPoint}
      isGain={(transactionPrepaidPoint ?? 0) > 0}
    />
  );
}
