import { useEffect, useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getScreen } from '~/core/frame/screenLoader';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { OperationError } from '~/data/client/OperationError';
import { isPaymentPending } from '~/data/client/requestId';
import { useMutation } from '~/data/client/useMutation';
import type { GachaRollType } from '~/data/types/schema.generated';
import { whenIdle } from '~/data/whenIdle';
import { type DrawVideos, useDrawAnimation } from './drawAnimation/useDrawAnimation';
import { gachaTicketId } from './gachaTicketId';
import { PurseAndStockDocument } from './Purse.generated';
import { priceDraws } from './priceDraws';
import { RollGachaDocument } from './RollGacha.generated';
import { usePrepareResult } from './usePrepareResult';

export type DrawCount = 1 | 10;

/** The confirmation dialog before a draw: paid in tickets, in points, or in points because there are too few tickets. */
type DrawDialog = 'confirmByTicket' | 'confirmByPoint' | 'payByPoints';

/** The dialog that opens again after a lost answer. */
const dialogOf = { gacha_ticket: 'confirmByTicket', prepaid_point: 'confirmByPoint' } as const;

interface DrawOptions {
  gacha: { id: string; price: number | null; rewardAnimations: DrawVideos } | null | undefined;
  artistId: string | null | undefined;
  /** The analytics event for a draw on this screen. */
  event: 'click_rollGacha' | 'click_rollGachaAgain';
  /** Too few items are left for this draw. The number left is refetched after each draw. */
  onSoldOut?: () => unknown;
  /** Called after any other refusal: the gacha may have changed. */
  onRefusal: () => unknown;
}

const isSoldOut = (error: unknown) => error instanceof OperationError && error.message === 'There is no item set available.';

/**
 * Draws from a gacha, from the confirmation dialog to the result screen. `<DrawStage draw={…}>` renders all of it.
 * From the confirmation until the result screen opens, nothing else can be drawn, unless the draw fails.
 */
export function useDraw({ gacha, artistId, event, onSoldOut, onRefusal }: DrawOptions) {
  const { router, routerPages, generatePath } = useRouter();
  const { isActive, isStillActive } = useActiveScreen();
  const { analytics } = useAnalytics();
  const [sendDraw] = useMutation(RollGachaDocument);
  const prepareResult = usePrepareResult();
  const { playAnimation, ...animation } = useDrawAnimation(gacha?.rewardAnimations);
  const [dialog, setDialog] = useState<DrawDialog | null>(null);
  const [count, setCount] = useState<DrawCount>(1);
  const [isDrawing, setIsDrawing] = useState(false);

  // The dialog stays open until the result is rendered. A fan who goes back before that can draw again.
  useEffect(() => {
    if (!isActive) return;
    setDialog(null);
    setIsDrawing(false);
  }, [isActive]);

  const variablesFor = (drawn: DrawCount, rollType: GachaRollType) => ({
    rollGachaGachaId: gacha?.id ?? '',
    rollGachaInputs: { count: drawn, gachaTicketId, rollType },
  });

  async function draw(rollType: GachaRollType) {
    if (!gacha) return;
    setIsDrawing(true);
    try {
      const affectedQuery = { query: PurseAndStockDocument, variables: { gachaTicketId, gachaId: gacha.id } };
      const { data } = await sendDraw({ variables: variablesFor(count, rollType), affectedQuery });
      const { applicationKey } = EnvironmentConfig;
      analytics?.track(event, { applicationKey, gachaId: gacha.id, artistId, count: String(count), gachaTicketId });
      // A fan who has left this screen isn't pulled away from the next one. The items are theirs all the same.
      if (!isStillActive()) return;
      const order = data.rollGacha?.gachaOrder;
      if (!order) throw new Error('The draw came without its order.');
      void prepareResult(order.id);
      const page = count === 10 ? routerPages.TenGachaResult : routerPages.SingleGachaResult;
      const result = generatePath(page, { gachaId: order.gachaId ?? gacha.id, gachaOrderId: order.id });
      await playAnimation(order.rewardAnimation, () => router.push(result));
    } catch (error) {
      setIsDrawing(false);
      throw error;
    }
  }

  return {
    ...animation,
    dialog,
    count,
    /** In points, for all draws together. */
    price: priceDraws(gacha?.price, count),
    isDrawing,
    /** The dialog to open again for a draw whose answer got lost. Confirming again is safe, even if the last points paid for it. */
    findPendingDialog(nextCount: DrawCount): DrawDialog | undefined {
      const rollTypes = ['gacha_ticket', 'prepaid_point'] as const;
      const paidBy = rollTypes.find((rollType) => isPaymentPending(RollGachaDocument, variablesFor(nextCount, rollType)));
      return paidBy && dialogOf[paidBy];
    },
    onAsk(nextCount: DrawCount, nextDialog: DrawDialog) {
      // Not every gacha has an animation that would cover the wait for the result's code.
      whenIdle(() => getScreen('GachaResultContainer').prefetch());
      setCount(nextCount);
      setDialog(nextDialog);
    },
    onDraw: draw,
    onRefusal(refusal: unknown) {
      setDialog(null);
      if (isSoldOut(refusal)) onSoldOut?.();
      else onRefusal();
    },
    onClose: () => setDialog(null),
  };
}

export type Draw = ReturnType<typeof useDraw>;
