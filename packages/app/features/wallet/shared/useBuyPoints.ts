import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { getPlatform } from '~/core/device/platform';
import { useMessage } from '~/core/messages/useMessage';
import { leavesOpen } from '~/data/client/OperationError';
import type { PointPack } from './pointPacks';
import { usePrepaidPointPurchase } from './usePrepaidPointPurchase';

const creditPoll = 2000;

interface BuyPointsOptions {
  /** Whether the question stays open for another try. */
  afterRefusal: 'ask again' | 'close';
}

/**
 * Buying points, from the choice of a pack to the word that it is done.
 * A phone's store tells of a purchase a little later: give `pollInterval` to the query that shows the balance, and the
 * balance to `useCreditWatch`.
 */
export function useBuyPoints({ afterRefusal }: BuyPointsOptions) {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const platform = getPlatform();
  const purchase = usePrepaidPointPurchase(user?.uid, platform);
  const [pack, setPack] = useState<PointPack>();
  const [dialog, setDialog] = useState<'confirm' | 'cardMissing' | 'completed' | null>(null);

  async function onBuy() {
    if (!pack) return setDialog(null);
    try {
      await (platform === 'web' ? purchase.purchaseByWeb(pack) : purchase.purchaseByIosAndAndroid(pack));
      setDialog('completed');
    } catch (error) {
      showError(error);
      // Unless they were refused the points may have been bought: the fan looks at the balance first.
      if (afterRefusal === 'ask again' && !leavesOpen(error)) throw error;
      setDialog(null);
    }
  }

  return {
    pack,
    dialog,
    isBuying: purchase.chargeLoading,
    /** Nobody knows yet whether the last ones were paid: no other pack can be chosen. */
    isInDoubt: purchase.chargeLoading && !dialog,
    pollInterval: purchase.completeNativePurchase ? creditPoll : 0,
    onCredited: () => purchase.setCompleteNativePurchase(false),
    onChoose(next: PointPack, isCardRegistered: boolean) {
      setPack(next);
      setDialog(platform === 'web' && !isCardRegistered ? 'cardMissing' : 'confirm');
    },
    onBuy,
    onClose: () => setDialog(null),
  };
}

export type BuyPoints = ReturnType<typeof useBuyPoints>;
