import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useArea } from '~/core/maps/useArea';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useBalanceIncrease } from '~/features/wallet/shared/useBalanceIncrease';
import { useBuyPoints } from '~/features/wallet/shared/useBuyPoints';
import { useTranslator } from '~/locales/useTranslator';
import { balanceQuery } from '../shared/balanceQuery';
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
  const { state, actions } = useGachaDetailData(buyPoints.pollInterval);
  const { purse, artist } = state;
  const { balance = 0, tickets: held = 0, prepaidPointId } = purse;
  useBalanceIncrease(purse.balance, buyPoints.onCredited);

  const { handleAfterChange, ...gacha } = useCurrentGacha(state);
  const { currentGacha } = gacha;
  const area = useArea(currentGacha?.gpsData);
  const onRefusal = actions.refetchLatest;
  const draw = useDraw({ gacha: currentGacha, artistId: artist?.id, event: 'click_rollGacha', onRefusal });
  const ticketSale = useTicketSale({ ...gacha, gachaId: state.gachaId, prepaidPointId, onRefusal });
  /** Selling points to a fan who lacks some: first the message that says so, then the sheet with the packs. */
  const [pointSale, setPointSale] = useState<'closed' | 'tooFewPoints' | 'open'>('closed');

  function tellPointShortage() {
    setPointSale('tooFewPoints');
    // The fan may have bought points on another device: the sheet and the next tap then know it.
    client.query({ ...balanceQuery, fetchPolicy: 'network-only' }).catch(() => undefined);
  }

  function handleClickGachaTrigger(count: DrawCount) {
    const { gachaRollType: rollType, price } = currentGacha ?? {};
    const opens = draw.findPendingDialog(count) ?? decideDraw({ rollType, price, count, balance, held, sellsPoints });
    if (opens === 'tellShortage') showError(t('notEnoughGachaTicket'));
    else if (opens === 'ticketDrawer') ticketSale.onOpen();
    else if (opens === 'pointShortage') tellPointShortage();
    else draw.onAsk(count, opens);
  }

  function onPayByPoints() {
    if (draw.price <= balance || draw.findPendingDialog(draw.count)) return draw.onDraw('prepaid_point');
    draw.onClose();
    tellPointShortage();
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
