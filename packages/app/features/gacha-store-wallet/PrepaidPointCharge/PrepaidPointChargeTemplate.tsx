import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { getPlatform } from '~/core/device/platform';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegisterModal } from '../shared/CardRegisterModal';
import { PointPackCard } from '../shared/PointPackCard';
import type { PointPack } from '../shared/pointPacks';
import { PurchaseLegalNotes } from '../shared/PurchaseLegalNotes';
import { PointBalance } from './PointBalance';
import { PointChargeCompleteModal } from './PointChargeCompleteModal';
import { PointChargeConfirmModal } from './PointChargeConfirmModal';
import type { usePrepaidPointCharge } from './usePrepaidPointCharge';

export function PrepaidPointChargeTemplate(props: ViewProps<typeof usePrepaidPointCharge>) {
  const { state, onClickCharge, onFetchMore, onLoadAgain } = props;
  const { t } = useTranslator('prepaidPointCharge');
  const { routerNames } = useRouter();
  const { showError } = useMessage();
  const { analytics } = useAnalytics();
  const [pack, setPack] = useState<PointPack>();
  const [asks, setAsks] = useState<'nothing' | 'confirm' | 'card' | 'completed'>('nothing');
  const stopAsking = () => setAsks('nothing');
  const tracked = ({ metadata, prepaidPointId }: PointPack) => ({ productId: metadata?.id, prepaidPointId });

  function choose(next: PointPack) {
    analytics?.track('click_point', tracked(next));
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
      stopAsking();
      showError(error);
    }
  }

  function dismiss() {
    if (pack) analytics?.track('click_cancel', { ...tracked(pack), type: 'modal', name: 'purchasePoint' });
    stopAsking();
  }

  return (
    <SafeAreaContainer>
      <BaseLayout isFullScreen margin header={{ back: true, title: t('title') }}>
        <PageMeta title={routerNames.PrepaidPointCharge} />
        <PointBalance point={state.point} loading={state.loading} />
        <InfiniteList
          nodes={state.purchasablePrepaidPoints?.edges.map(({ node }) => (
            <PointPackCard key={node.id} pack={node} onClick={() => choose(node)} />
          ))}
          loading={state.loading}
          hasNextPage={state.hasNextPage}
          onFetchMore={onFetchMore}
          onLoadAgain={state.failed ? onLoadAgain : undefined}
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
      </BaseLayout>
    </SafeAreaContainer>
  );
}

const PackSkeletons = () => (
  <Stack spacing={3}>
    {Array.from({ length: 6 }, (_, index) => (
      <Skeleton key={index} variant="rectangular" height={56} sx={{ borderRadius: 2 }} />
    ))}
  </Stack>
);
