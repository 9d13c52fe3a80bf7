/*
 * Sends another draw, plays its animation and then opens the page of the new order. The rolling
 * flag spans the whole run, from before the request until the animation and the move are over. Any
 * failure along the way is shown here and starts a refetch of the balances, so callers can await
 * rollGacha without catching anything.
 */
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { OperationError } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { RollGachaDocument } from '~/data/documents/RollGacha.generated';
import type { GachaRollType } from '~/data/types/schema.generated';
import { useDrawAnimation } from '../drawAnimation/useDrawAnimation';
import { gachaTicketId } from '../shared/gachaTicketId';
import { usePrepareResult } from '../shared/usePrepareResult';
import type { GachaOrderConnectionFragment } from './GachaResult.generated';

const { applicationKey } = EnvironmentConfig;

/**
 * Recognised by the exact wording of the message, and only on an OperationError. Should that
 * wording change, a sold-out gacha would be reported as an ordinary failure without its modal.
 */
const isSoldOut = (error: unknown) => error instanceof OperationError && error.message === 'There is no item set available.';

/** Draws the shown order's gacha once more and moves on to the new result. */
export function useDrawAgain(
  gacha: GachaOrderConnectionFragment['gacha'] | undefined,
  refetchUntilAnswered: () => Promise<unknown>,
) {
  const { router, routerPages, generatePath } = useRouter();
  const { gachaId = '' } = router.query;
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const [sendDraw] = useMutation(RollGachaDocument);
  const prepareResult = usePrepareResult();
  // playAnimation is kept back for rollGacha, and the rest, which the screen needs for drawing,
  // goes out with the state.
  const { playAnimation, ...animation } = useDrawAnimation(gacha?.rewardAnimations);
  const [gachaRolling, setGachaRolling] = useState(false);
  const [openSoldOut, setOpenSoldOut] = useState(false);
  const { isOnScreen } = useOnScreen();

  /** Tells a failure itself. */
  async function rollGacha(count: number, rollType: GachaRollType) {
    setGachaRolling(true);
    try {
      const { data } = await sendDraw({
        variables: { rollGachaGachaId: gachaId, rollGachaInputs: { count, gachaTicketId, rollType } },
      });
      const order = data.rollGacha?.gachaOrder;
      const gachaOrderId = order?.id ?? '';
      // Tracked before the screen check, so a draw counts even if the fan has left in the
      // meantime.
      analytics?.track('click_rollGachaAgain', {
        applicationKey,
        gachaId,
        artistId: gacha?.artistId,
        count: String(count),
        gachaTicketId,
      });
      // Whoever has moved to another screen isn't pulled back to the result. The finally block
      // still clears the rolling flag.
      if (!isOnScreen()) return;
      // Not awaited, so that the result can be made ready while the animation plays.
      void prepareResult(gachaOrderId);
      const page = count === 10 ? routerPages.TenGachaResult : routerPages.SingleGachaResult;
      const result = generatePath(page, { gachaId: order?.gachaId ?? gachaId, gachaOrderId });
      // The move is handed over as a callback, which leaves its timing to the animation.
      await playAnimation(order?.rewardAnimation, () => router.push(result));
    } catch (error) {
      if (isSoldOut(error)) setOpenSoldOut(true);
      showError(error);
      // Without an answer nobody knows what was paid; the server does.
      void refetchUntilAnswered();
    } finally {
      setGachaRolling(false);
    }
  }

  return {
    state: { ...animation, gachaRolling, soldOutModalInfo: { open: openSoldOut, onClose: () => setOpenSoldOut(false) } },
    rollGacha,
  };
}
