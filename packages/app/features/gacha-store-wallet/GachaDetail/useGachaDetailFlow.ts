/*
 * Turns the loaded gachas into the screen's state and carries out what the fan does there. A tap
 * on a draw button goes to decideDraw, which names a dialog, the ticket drawer or a shortage
 * message; a confirmed dialog calls draw, which rolls, plays the animation and moves on to the
 * result. Buying tickets is a path of its own: drawer, plan, confirm dialog, then completion or
 * shortage. Both paths keep their state here, so one step can close its dialog and open the next.
 * After a failure on either, the purse is asked for again.
 */
import { useState } from 'react';
import { analyticsItemCategory } from '~/core/analytics/purchaseEvents';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useMessage } from '~/core/messages/useMessage';
import { getScreen } from '~/core/router/screenLoader';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import type { GachaRollType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { useDrawAnimation } from '../drawAnimation/useDrawAnimation';
import type { GachaDetailNodeFragment } from '~/data/documents/fragments/GachaDetailNode.generated';
import { gachaTicketId } from '../shared/gachaTicketId';
import { isPointShortage } from '../shared/isPointShortage';
import { usePrepareResult } from '../shared/usePrepareResult';
import { decideDraw } from './decideDraw';
import { useGachaArea } from './useGachaArea';
import type { useGachaDetailData } from './useGachaDetailData';

const { applicationKey, modules } = EnvironmentConfig;

/** Tickets that the gacha sells. */
export type GachaTicketPlan = NonNullable<NonNullable<GachaDetailNodeFragment['purchasableGachaTickets']>[number]>;

/** At most one asks at a time. */
type DrawDialog = 'confirmByTicket' | 'confirmByPoint' | 'payByPoints' | 'pointShortage' | null;
/** Above the ticket drawer. */
type TicketDialog = 'confirm' | 'complete' | 'shortage' | null;

type GachaDetailData = ReturnType<typeof useGachaDetailData>;

/** What the fan does with the gachas: choose one, draw, and get what is missing for it. */
export function useGachaDetailFlow({ state, actions }: GachaDetailData) {
  const { router, routerPages, routerNames, generatePath } = useRouter();
  const { t } = useTranslator('gachaDetail');
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const { isOnScreen } = useOnScreen();

  const edges = state.gachas?.edges;
  const latestGacha = edges?.[0]?.node;
  // An id that isn't in the list gives undefined and not the newest gacha, so the fan never draws
  // from another one than he asked for.
  const currentGacha = state.gachaId ? edges?.find(({ node }) => node.id === state.gachaId)?.node : latestGacha;
  const price = currentGacha?.price ?? 0;
  // 0 also stands for a balance that hasn't come yet; isPurseKnown in the returned state tells the
  // two apart.
  const balance = state.prepaidPointBalance?.balance ?? 0;
  const prepaidPointId = state.prepaidPointBalance?.prepaidPointId ?? '';

  const area = useGachaArea(currentGacha?.gpsData);
  const { playAnimation, ...animation } = useDrawAnimation(currentGacha?.rewardAnimations);
  const prepareResult = usePrepareResult();
  // Set by the tap and read by draw after the confirmation, since the dialogs hand no count back.
  const [gachaCount, setGachaCount] = useState<1 | 10>(1);
  const [gachaRolling, setGachaRolling] = useState(false);
  const [drawDialog, setDrawDialog] = useState<DrawDialog>(null);
  const [ticketDialog, setTicketDialog] = useState<TicketDialog>(null);
  const [openGachaTicketPurchaseDrawer, setOpenGachaTicketPurchaseDrawer] = useState(false);
  const [openPointPurchaseDrawer, setOpenPointPurchaseDrawer] = useState(false);
  const [purchasableGachaTicket, setPurchasableGachaTicket] = useState<GachaTicketPlan>();

  // The route holds the choice: the new gachaId comes back through the router's query and selects
  // currentGacha. replace keeps the swipes out of the history, so going back leaves the screen
  // instead of undoing them one by one.
  function handleAfterChange(index: number) {
    const gachaId = edges?.[index]?.node.id;
    if (gachaId) router.replace(generatePath(routerPages.ArtistGachaDetail, { artistId: state.artistId, gachaId }));
  }

  function handleClickGachaTrigger(count: 1 | 10) {
    setGachaCount(count);
    // Not every gacha has an animation that would cover the wait for the result's code.
    getScreen('GachaResultContainer')?.prefetch();
    const rollType = currentGacha?.gachaRollType;
    // A ticket count that isn't known yet is passed as 0.
    const opens = decideDraw({ rollType, price, count, balance, held: state.ticket ?? 0, sellsPoints: modules.prepaidPoint });
    if (opens === 'tellShortage') showError(t('notEnoughGachaTicket'));
    else if (opens === 'ticketDrawer') setOpenGachaTicketPurchaseDrawer(true);
    else setDrawDialog(opens);
  }

  async function draw(rollType: GachaRollType) {
    if (!currentGacha) return;
    // Set before the request, so the backdrop covers the wait. The finally block clears it and the
    // dialog on every way out of the try, the early return included.
    setGachaRolling(true);
    try {
      const { data } = await actions.onRollGacha(gachaCount, currentGacha.id, rollType);
      const order = data.rollGacha?.gachaOrder;
      // Stands after the await, so a roll that was refused isn't reported.
      analytics?.track('click_rollGacha', {
        applicationKey,
        gachaId: currentGacha.id,
        artistId: state.artist?.id,
        count: String(gachaCount),
        gachaTicketId,
      });
      // A count of 10 has its own result page. If the answer lacks the order, the shown gacha's id
      // fills in and the order id stays empty.
      const page = gachaCount === 10 ? routerPages.TenGachaResult : routerPages.SingleGachaResult;
      const result = generatePath(page, { gachaId: order?.gachaId ?? currentGacha.id, gachaOrderId: order?.id ?? '' });
      // Whoever has left meanwhile isn't pulled away; the items are theirs all the same.
      if (!isOnScreen()) return;
      // Not awaited, so the result is prepared while the animation plays; waiting for it would
      // delay the animation.
      void prepareResult(order?.id ?? '');
      // Awaited, so that gachaRolling stays true until the animation's promise settles. The
      // callback makes the move to the result.
      await playAnimation(order?.rewardAnimation, () => router.push(result));
    } catch (error) {
      showError(error);
      // An error doesn't prove that nothing was drawn: the answer may have been lost after the
      // ticket was taken. So the counts are fetched anew.
      void actions.onRefetchUntilAnswered();
    } finally {
      setDrawDialog(null);
      setGachaRolling(false);
    }
  }

  /** Points in place of a ticket. */
  async function handlePayByPoints() {
    // A price of 300 against a balance of 200 swaps the dialog for the shortage one; a balance of
    // exactly 300 is enough.
    if (price > balance) setDrawDialog('pointShortage');
    else await draw('prepaid_point');
  }

  // Shared by the click event and the event for the finished purchase, so that both carry the same
  // fields.
  const purchase = () => ({
    category: `${analyticsItemCategory.gachaTicket}/GachaDetail`,
    quantity: purchasableGachaTicket?.count,
    point: purchasableGachaTicket?.prepaidPoints ?? 0,
    gachaTicketId,
  });

  async function handlePurchaseGachaTicket() {
    // Without a chosen plan there is nothing to buy, so the dialog just closes.
    if (!purchasableGachaTicket) return setTicketDialog(null);
    analytics?.track('click_purchaseByPoint', purchase());
    try {
      await actions.onPurchaseGachaTicket(purchasableGachaTicket);
      analytics?.track('purchaseByPoint', purchase());
      setTicketDialog('complete');
    } catch (error) {
      // A shortage replaces the confirm dialog with the one that links to the charge screen; any
      // other error closes it and is shown as a message. The drawer stays open in both cases, so
      // the fan can choose again.
      const isShortage = isPointShortage(error);
      setTicketDialog(isShortage ? 'shortage' : null);
      if (isShortage) {
        const gachaId = currentGacha?.id ?? '';
        analytics?.track('error_insufficientPrepaidPoint', { applicationKey, prepaidPointId, gachaId, name: 'gachaDetail' });
      } else showError(error);
      void actions.onRefetchUntilAnswered();
    }
  }

  function trackCancel(parameters: object) {
    const artistId = currentGacha?.artistId;
    // The caller's parameters are spread last and so win over the common ones, as the gachaId from
    // onCancelPurchaseGachaTicketModal does.
    analytics?.track('click_cancel', { applicationKey, gachaId: currentGacha?.id, artistId, gachaTicketId, ...parameters });
  }

  return {
    state: {
      ...state,
      ...animation,
      latestGacha,
      currentGacha,
      /** Where the carousel stands; unset while the list is on its way. */
      initialSlide: edges?.findIndex(({ node }) => node.id === currentGacha?.id),
      title: currentGacha ? [currentGacha.name] : [routerNames.GachaDetail, state.artist?.displayName],
      price,
      balance,
      /** A guest's purse needs no looking into: he is asked to log in. */
      isPurseKnown: !state.currentUser || (state.ticket !== undefined && !!state.prepaidPointBalance && !state.isPurseInDoubt),
      prepaidPointId,
      area,
      gachaCount,
      gachaRolling,
      drawDialog,
      ticketDialog,
      openGachaTicketPurchaseDrawer,
      openPointPurchaseDrawer,
      purchasableGachaTicket,
    },
    actions: {
      handleAfterChange,
      handleClickGachaTrigger,
      // The confirmed dialog fixes the payment. It isn't read from gachaRollType again, which is
      // how a ticket gacha can be paid with points.
      handleRollGachaByTicket: () => draw('gacha_ticket'),
      handleRollGachaByPoint: () => draw('prepaid_point'),
      handlePayByPoints,
      handlePurchaseGachaTicket,
      handlePurchasePoint: actions.onPurchaseCharge,
      onLoadAgain: actions.onLoadAgain,
      onCloseDrawDialog: () => setDrawDialog(null),
      onOpenTicketDrawer: () => setOpenGachaTicketPurchaseDrawer(true),
      // The plan isn't cleared when the dialog closes; it stays until another is chosen, as the
      // purchase and the cancel report read it later.
      onChooseTicketPlan(plan: GachaTicketPlan) {
        setPurchasableGachaTicket(plan);
        setTicketDialog('confirm');
      },
      // The shortage dialog closes as the sheet opens, so the two don't overlap. The draw isn't
      // resumed after a charge: the fan taps the button again.
      onOpenPointSheet() {
        setDrawDialog(null);
        setOpenPointPurchaseDrawer(true);
      },
      onClosePointSheet: () => setOpenPointPurchaseDrawer(false),
      // Shuts the drawer as well, because the purchase is done. The cancel actions of the two
      // dialogs below leave it open.
      onCompletePurchaseGachaTicket() {
        setTicketDialog(null);
        setOpenGachaTicketPurchaseDrawer(false);
      },
      onCancelPurchaseGachaTicket() {
        trackCancel({ type: 'bottomsheet', name: 'purchaseGachaTicket' });
        setOpenGachaTicketPurchaseDrawer(false);
      },
      onCancelPurchaseErrorGachaTicket() {
        trackCancel({ prepaidPointId, type: 'modal', name: 'purchaseGachaTicket' });
        setTicketDialog(null);
      },
      // Reads the plan before the dialog closes and reports its count, which is undefined if none
      // was chosen.
      onCancelPurchaseGachaTicketModal() {
        const { count } = purchasableGachaTicket ?? {};
        trackCancel({ gachaId: state.gachaId, count, prepaidPointId, type: 'modal', name: 'purchaseGachaTicket' });
        setTicketDialog(null);
      },
    },
  };
}
