/*
 * Shows the point balance and the packs on sale, and leads a purchase from the tap to the word
 * that it is done. `asks` names the one modal that is open, so two can't be open together, while
 * `pack` keeps the choice for the confirm and complete modals. A tap runs `choose`, the confirm
 * modal runs `buy`, and `buy` waits for the hook's purchase before it moves on to 'completed'.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { getPlatform } from '~/core/device/platform';
import { PageFrame } from '~/core/frame/PageFrame';
import { useMessage } from '~/core/messages/useMessage';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegisterModal } from '../shared/CardRegisterModal';
import { PointPackCard } from '../shared/PointPackCard';
import type { PointPack } from '../shared/pointPacks';
import { PurchaseLegalNotes } from '../shared/PurchaseLegalNotes';
import { PointBalance } from './PointBalance';
import { PointChargeCompleteModal } from './PointChargeCompleteModal';
import { PointChargeConfirmModal } from './PointChargeConfirmModal';
import { usePrepaidPointCharge } from './usePrepaidPointCharge';

export function PrepaidPointChargeTemplate(props: ViewProps<typeof usePrepaidPointCharge>) {
  const { state, onClickCharge } = props;
  const { t } = useTranslator('prepaidPointCharge');
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const [pack, setPack] = useState<PointPack>();
  const [asks, setAsks] = useState<'nothing' | 'confirm' | 'card' | 'completed'>('nothing');
  const stopAsking = () => setAsks('nothing');
  const tracked = ({ metadata, prepaidPointId }: PointPack) => ({ productId: metadata?.id, prepaidPointId });

  function choose(next: PointPack) {
    analytics?.track('click_point', tracked(next));
    // On the web a card must be registered before anything is confirmed. The tapped pack isn't
    // stored on this path, so after registering the fan has to tap it again.
    if (getPlatform() === 'web' && !state.isCardRegistered) return setAsks('card');
    setPack(next);
    setAsks('confirm');
  }

  async function buy() {
    if (!pack) return stopAsking();
    try {
      await onClickCharge(pack);
      setAsks('completed');
    } catch (error) {
      // A failed purchase closes the modal before the message appears; another try starts with a
      // new tap on a pack.
      stopAsking();
      showError(error);
    }
  }

  // Counts a cancel for the confirm modal's `onDismiss`. Its `onClose` goes straight to
  // `stopAsking` and is not tracked.
  function dismiss() {
    if (pack) analytics?.track('click_cancel', { ...tracked(pack), type: 'modal', name: 'purchasePoint' });
    stopAsking();
  }

  return (
    <PageFrame page="PrepaidPointCharge" margin header={{ title: t('title') }}>
      <PointBalance point={state.point} loading={state.loading} />
      <InfiniteList
        {...state.list}
        nodes={state.packs?.edges.map(({ node }) => <PointPackCard key={node.id} pack={node} onClick={() => choose(node)} />)}
        componentProps={{ spacing: 3 }}
        emptyMessage={t('emptyPurchasablePrepaidPoints')}
        loadingComponent={<PackSkeletons />}
      />
      <PurchaseLegalNotes />
      <PointChargeConfirmModal
        open={asks === 'confirm'}
        pack={pack}
        chargeLoading={state.chargeLoading}
        onClose={stopAsking}
        onDismiss={dismiss}
        onConfirm={buy}
      />
      <PointChargeCompleteModal open={asks === 'completed'} pack={pack} onClose={stopAsking} />
      <CardRegisterModal open={asks === 'card'} onClose={stopAsking} />
    </PageFrame>
  );
}

/**
 * Height, corner radius and spacing match the real pack cards, so the list keeps its rhythm when
 * they replace the placeholders.
 */
const PackSkeletons = () => (
  <Stack spacing={3}>
    {Array.from({ length: 6 }, (_, index) => (
      <Skeleton key={index} variant="rectangular" height={56} sx={{ borderRadius: 2 }} />
    ))}
  </Stack>
);

export const PrepaidPointChargeContainer = createContainer(usePrepaidPointCharge, PrepaidPointChargeTemplate);
