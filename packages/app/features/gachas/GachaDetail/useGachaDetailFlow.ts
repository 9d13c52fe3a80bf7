import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useArea } from '~/core/maps/useArea';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useBuyPoints } from '~/features/wallet/shared/useBuyPoints';
import { useTranslator } from '~/locales/useTranslator';
import { gachaTicketId } from '../shared/gachaTicketId';
import { PurseAndStockDocument } from '../shared/Purse.generated';
import { priceDraws } from '../shared/priceDraws';
import { type DrawCount, useDraw } from '../shared/useDraw';
import { decideDraw } from './decideDraw';
import { useCurrentGacha } from './useCurrentGacha';
import { useGachaDetailData } from './useGachaDetailData';
import { useTicketSale } from './useTicketSale';

const sellsPoints = EnvironmentConfig.modules.prepaidPoint;

/** What the fan does with the gachas: choose one, draw, and get what is missing for it. */
export function useGachaDetailFlow() {
  const { routerNames } = useRouter();
  const { t } = useTranslator('gachaDetail');
  const { showError } = useMessage();
  const client = useGraphqlClient();
  const buyPoints = useBuyPoints();
  const { state, actions } = useGachaDetailData();
  const { purse, artist } = state;
  const { balance, tickets: held = 0, prepaidPointId } = purse;

  const { handleAfterChange, ...gacha } = useCurrentGacha(state);
  const { currentGacha } = gacha;
  const sellsTickets = sellsPoints && !!currentGacha?.purchasableGachaTickets?.length;
  const area = useArea(currentGacha?.gpsData);
  const onRefusal = actions.refetchLatest;
  const draw = useDraw({ gacha: currentGacha, artistId: artist?.id, event: 'click_rollGacha', onRefusal });
  const ticketSale = useTicketSale({ ...gacha, gachaId: state.gachaId, prepaidPointId, onRefusal });
  /** Selling points to a fan who lacks some: first the message that says so, then the sheet with the packs. */
  const [pointSale, setPointSale] = useState<'closed' | 'tooFewPoints' | 'open'>('closed');
  /** In points, of the draw for which the fan has too few. */
  const [cost, setCost] = useState(0);
  // Others have drawn the last items, or the points that were bought on a phone have arrived.
  const isSaleOver = currentGacha?.isSoldOut || (pointSale === 'tooFewPoints' && cost <= balance);
  if (isSaleOver && pointSale !== 'closed') setPointSale('closed');

  /** Offers what a draw lacks. Since the page was opened, the gacha may have ended. */
  function offer(missing: 'points' | 'tickets', nextCost = 0) {
    if ((currentGacha?.endAt ?? Infinity) < Date.now()) return showError(t('gachaUnavailable'));
    if (missing === 'tickets') return ticketSale.onOpen();
    setCost(nextCost);
    setPointSale('tooFewPoints');
    // The fan may have bought points on another device, and others the last items: the sheet and the next tap then know it.
    const variables = { gachaTicketId, gachaId: currentGacha?.id ?? '' };
    client.query({ query: PurseAndStockDocument, variables, fetchPolicy: 'network-only' }).catch(() => undefined);
  }

  function handleClickGachaTrigger(count: DrawCount) {
    const { gachaRollType: rollType, price } = currentGacha ?? {};
    const opens =
      draw.findPendingDialog(count) ?? decideDraw({ rollType, price, count, balance, held, sellsPoints, sellsTickets });
    if (opens === 'tellShortage') showError(t('notEnoughGachaTicket'));
    else if (opens === 'ticketDrawer') offer('tickets');
    else if (opens === 'pointShortage') offer('points', priceDraws(price, count));
    else draw.onAsk(count, opens);
  }

  function onPayByPoints() {
    if (draw.price <= balance || draw.findPendingDialog(draw.count)) return draw.onDraw('prepaid_point');
    draw.onClose();
    offer('points', draw.price);
  }

  return {
    state: {
      ...state,
      ...gacha,
      title: currentGacha ? [currentGacha.name] : [routerNames.GachaDetail, artist?.displayName],
      area,
      draw,
      ticketSale,
      buyPoints,
      pointSale,
      sellsTickets,
    },
    actions: {
      handleAfterChange,
      handleClickGachaTrigger,
      onPayByPoints,
      onSellPoints: () => setPointSale('open'),
      onClosePointSale: () => setPointSale('closed'),
      onRetry: actions.onRetry,
    },
  };
}
