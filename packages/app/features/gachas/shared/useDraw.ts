import { useEffect, useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getScreen } from '~/core/frame/screenLoader';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { isPaymentPending } from '~/data/client/requestId';
import { useMutation } from '~/data/client/useMutation';
import type { GachaRollType } from '~/data/types/schema.generated';
import { whenIdle } from '~/data/whenIdle';
import { balanceQuery } from './balanceQuery';
import { type DrawVideos, useDrawAnimation } from './drawAnimation/useDrawAnimation';
import { gachaTicketId } from './gachaTicketId';
import { priceDraws } from './priceDraws';
import { RollGachaDocument } from './RollGacha.generated';
import { usePrepareResult } from './usePrepareResult';

export type DrawCount = 1 | 10;

/** Asks before anything is paid: in tickets, in points, or in points for want of tickets. */
export type DrawQuestion = 'confirmByTicket' | 'confirmByPoint' | 'payByPoints';

/** What is asked again after a lost answer. */
const questionOf = { gacha_ticket: 'confirmByTicket', prepaid_point: 'confirmByPoint' } as const;

interface DrawOptions {
  gacha: { id: string; price: number | null; rewardAnimations: DrawVideos } | null | undefined;
  artistId: string | null | undefined;
  /** How analytics calls a draw on this screen. */
  event: 'click_rollGacha' | 'click_rollGachaAgain';
  /** The gacha may have changed, or have been sold out. */
  onRefusal: (refusal: unknown) => unknown;
}

/**
 * Draws from a gacha, from the question to the result screen. `<DrawStage draw={…}>` renders all of it.
 * From the fan's yes until the result screen opens, nothing else can be drawn, unless the draw fails.
 */
export function useDraw({ gacha, artistId, event, onRefusal }: DrawOptions) {
  const { router, routerPages, generatePath } = useRouter();
  const { isActive, isStillActive } = useActiveScreen();
  const { analytics } = useAnalytics();
  const [sendDraw] = useMutation(RollGachaDocument);
  const prepareResult = usePrepareResult();
  const { playAnimation, ...animation } = useDrawAnimation(gacha?.rewardAnimations);
  const [question, setQuestion] = useState<DrawQuestion | null>(null);
  const [count, setCount] = useState<DrawCount>(1);
  const [isDrawing, setIsDrawing] = useState(false);

  // The question stays until the result is there. Who goes back meanwhile can draw again.
  useEffect(() => {
    if (!isActive) return;
    setQuestion(null);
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
      const { data } = await sendDraw({ variables: variablesFor(count, rollType), affectedQuery: balanceQuery });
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
    question,
    count,
    /** In points, for all of them. */
    price: priceDraws(gacha?.price, count),
    isDrawing,
    /** The question to ask again for a draw that was never answered. Another yes is safe, even if the last points paid for it. */
    findOpenQuestion(nextCount: DrawCount): DrawQuestion | undefined {
      const ways = ['gacha_ticket', 'prepaid_point'] as const;
      const paidBy = ways.find((way) => isPaymentPending(RollGachaDocument, variablesFor(nextCount, way)));
      return paidBy && questionOf[paidBy];
    },
    onAsk(nextCount: DrawCount, nextQuestion: DrawQuestion) {
      // Not every gacha has an animation that would cover the wait for the result's code.
      whenIdle(() => getScreen('GachaResultContainer').prefetch());
      setCount(nextCount);
      setQuestion(nextQuestion);
    },
    onDraw: draw,
    onRefusal(refusal: unknown) {
      setQuestion(null);
      onRefusal(refusal);
    },
    onStopAsking: () => setQuestion(null),
  };
}

export type Draw = ReturnType<typeof useDraw>;
