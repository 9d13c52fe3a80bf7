/*
 * Sells tickets for points in a drawer and reports what happens to analytics. useBuyTickets
 * carries out the purchase and calls onStep as it proceeds; this hook adds the drawer's open state
 * and the events. The cancel handlers send their event and then close either the drawer or the
 * dialog, never both.
 */
import { useState } from 'react';
import { analyticsItemCategory } from '~/core/analytics/purchaseEvents';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { gachaTicketId } from '../shared/gachaTicketId';
import { useBuyTickets } from '../shared/useBuyTickets';
import type { CurrentGacha } from './useCurrentGacha';

/** Tickets that the gacha sells. */
type GachaTicketPlan = NonNullable<NonNullable<CurrentGacha['purchasableGachaTickets']>[number]>;

interface TicketSaleOptions {
  /** Undefined if the gacha in the URL isn't listed. */
  currentGacha: CurrentGacha | undefined;
  /**
   * Lends its id to the charge event when currentGacha is undefined.
   */
  latestGacha: CurrentGacha | undefined;
  /** From the URL; empty for the newest gacha. */
  gachaId: string;
  prepaidPointId: string;
  onRefusal: () => unknown;
}

/** The drawer that sells tickets for points, and its analytics events. */
export function useTicketSale({ currentGacha, latestGacha, gachaId, prepaidPointId, onRefusal }: TicketSaleOptions) {
  const { analytics } = useAnalytics();
  const [isOpen, setIsOpen] = useState(false);
  const { applicationKey } = EnvironmentConfig;

  const buyTickets = useBuyTickets<GachaTicketPlan>({
    onRefusal,
    onStep(step, { count, prepaidPoints }) {
      const category = `${analyticsItemCategory.gachaTicket}/GachaDetail`;
      const purchase = { category, quantity: count, point: prepaidPoints ?? 0, gachaTicketId };
      if (step === 'confirmed') analytics?.track('click_purchaseByPoint', purchase);
      else if (step === 'bought') analytics?.track('purchaseByPoint', purchase);
      else {
        // Reached for every step other than confirmed and bought, so a step added to useBuyTickets
        // is tracked as a shortage of points unless it gets a branch of its own.
        const shortage = { applicationKey, prepaidPointId, gachaId: currentGacha?.id ?? '', name: 'gachaDetail' };
        analytics?.track('error_insufficientPrepaidPoint', shortage);
      }
    },
  });

  function trackCancel(parameters: object) {
    const { id, artistId } = currentGacha ?? {};
    const name = 'purchaseGachaTicket';
    // The spread comes after gachaId, so a caller can replace it, as the purchase dialog does with
    // the id from the URL. The name comes last and can't be replaced.
    analytics?.track('click_cancel', { applicationKey, gachaId: id, artistId, gachaTicketId, ...parameters, name });
  }

  return {
    ...buyTickets,
    isOpen,
    onOpen: () => setIsOpen(true),
    onCancelPurchaseGachaTicket() {
      trackCancel({ type: 'bottomsheet' });
      setIsOpen(false);
    },
    onCancelPurchaseErrorGachaTicket() {
      trackCancel({ prepaidPointId, type: 'modal' });
      // Closes the dialog only: isOpen is left alone, so an open drawer stays open behind it.
      buyTickets.onClose();
    },
    onCancelPurchaseGachaTicketModal() {
      trackCancel({ gachaId, count: buyTickets.plan?.count, prepaidPointId, type: 'modal' });
      buyTickets.onClose();
    },
    onComplete() {
      // Closes the dialog and the drawer together, without the cancel event that the other ways
      // out send.
      buyTickets.onClose();
      setIsOpen(false);
    },
    /** Tracks that the fan goes to the charge screen. */
    onGetPoints(type: 'bottomsheet' | 'modal') {
      // The default applies only to the id: without a current gacha, artistId is sent as an empty
      // string, not as the newest gacha's artist.
      const { id = latestGacha?.id ?? '', artistId } = currentGacha ?? {};
      const parameters = { applicationKey, name: 'gachaDetail', gachaId: id, artistId: artistId ?? '', prepaidPointId, type };
      analytics?.track('click_getPrepaidPoint', parameters);
    },
  };
}

export type TicketSale = ReturnType<typeof useTicketSale>;
