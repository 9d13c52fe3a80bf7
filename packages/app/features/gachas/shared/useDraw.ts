import { useEffect, useRef, useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { usePayment } from '~/core/forms/usePayment';
import { getScreen } from '~/core/frame/screenLoader';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { transportError } from '~/data/client/OperationError';
import { whenSeen } from '~/data/client/openRequests';
import { useMutation } from '~/data/client/useMutation';
import type { GachaRollType } from '~/data/types/schema.generated';
import { whenIdle } from '~/data/whenIdle';
import { type DrawFilms, useDrawAnimation } from './drawAnimation/useDrawAnimation';
import { gachaTicketId } from './gachaTicketId';
import { PurseDocument } from './Purse.generated';
import { priceDraws } from './priceDraws';
import { RollGachaDocument } from './RollGacha.generated';
import { usePrepareResult } from './usePrepareResult';

export type DrawCount = 1 | 10;

/** Asks before anything is paid: in tickets, in points, or in points for want of tickets. */
export type DrawQuestion = 'confirmByTicket' | 'confirmByPoint' | 'payByPoints';

/** What is asked again after a lost answer. */
const questionOf = { gacha_ticket: 'confirmByTicket', prepaid_point: 'confirmByPoint' } as const;

interface DrawOptions {
  gacha: { id: string; price: number | null; rewardAnimations: DrawFilms } | null | undefined;
  artistId: string | null | undefined;
  /** How analytics calls a draw on this screen. */
  event: 'click_rollGacha' | 'click_rollGachaAgain';
  /** The gacha may have changed, or have been sold out. */
  onFailure: (error: unknown) => unknown;
}

/**
 * Draws from a gacha, from the question to the result screen. `<DrawStage draw={…}>` renders all of it.
 * From the fan's yes until the result screen opens, nothing else can be drawn, unless the draw fails.
 */
export function useDraw({ gacha, artistId, event, onFailure }: DrawOptions) {
  const { router, routerPages, generatePath } = useRouter();
  const { onScreen, isOnScreen } = useOnScreen();
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const [sendDraw] = useMutation(RollGachaDocument, { isPayment: true });
  const rollGachaGachaId = gacha?.id ?? '';
  // A fan who leaves this screen after the answer came either went on to the result or doesn't want it. A fan who reloads the
  // page during the film, or is led elsewhere while it is out of sight, hasn't seen the result: the next draw brings it.
  const endDraw = useRef<() => void>(undefined);
  useEffect(() => (onScreen ? () => endDraw.current?.() : undefined), [onScreen]);
  const [pay, isWaiting, readUntold] = usePayment({
    about: `gacha ${rollGachaGachaId}`,
    async pay({ count }: { count: DrawCount }, requestId, rollType: GachaRollType) {
      const rollGachaInputs = { count, gachaTicketId, rollType };
      const { data } = await sendDraw({ variables: { rollGachaGachaId, rollGachaInputs }, requestId });
      // Without the order there is no result to show; the next try may bring it.
      return data.rollGacha?.gachaOrder ?? Promise.reject(transportError(new Error('The draw came without its order.')));
    },
    holdings: { query: PurseDocument, variables: { gachaTicketId } },
    whenTold: (end) => whenSeen(() => void (endDraw.current = end)),
  });
  const prepareResult = usePrepareResult();
  const { playAnimation, ...animation } = useDrawAnimation(gacha?.rewardAnimations);
  const [question, setQuestion] = useState<DrawQuestion | null>(null);
  const [count, setCount] = useState<DrawCount>(1);
  const [isDrawing, setIsDrawing] = useState(false);

  async function draw(rollType: GachaRollType) {
    if (!gacha) return;
    setIsDrawing(true);
    try {
      const order = await pay({ count }, rollType);
      const { applicationKey } = EnvironmentConfig;
      analytics?.track(event, { applicationKey, gachaId: gacha.id, artistId, count: String(count), gachaTicketId });
      // A fan who has left this screen isn't pulled away from the next one. The items are theirs all the same.
      if (!isOnScreen()) return;
      void prepareResult(order.id);
      const page = count === 10 ? routerPages.TenGachaResult : routerPages.SingleGachaResult;
      const result = generatePath(page, { gachaId: order.gachaId ?? gacha.id, gachaOrderId: order.id });
      await playAnimation(order.rewardAnimation, () => router.push(result));
    } catch (error) {
      showError(error);
      setQuestion(null);
      setIsDrawing(false);
      onFailure(error);
    }
  }

  return {
    ...animation,
    question,
    count,
    /** In points, for all of them. */
    price: priceDraws(gacha?.price, count),
    isDrawing,
    /** A draw of this gacha, here or on another screen, has still to end. */
    isWaiting,
    /**
     * The question to ask again for a draw whose result the fan hasn't seen. Another yes shows that result, even if the last
     * points paid for it.
     */
    findUntoldQuestion(nextCount: DrawCount): DrawQuestion | undefined {
      const untold = readUntold().find(({ wish }) => wish.count === nextCount);
      return untold && questionOf[untold.means];
    },
    onAsk(nextCount: DrawCount, nextQuestion: DrawQuestion) {
      // Not every gacha has an animation that would cover the wait for the result's code.
      whenIdle(() => getScreen('GachaResultContainer').prefetch());
      setCount(nextCount);
      setQuestion(nextQuestion);
    },
    onDraw: draw,
    onStopAsking: () => setQuestion(null),
  };
}

export type Draw = ReturnType<typeof useDraw>;
