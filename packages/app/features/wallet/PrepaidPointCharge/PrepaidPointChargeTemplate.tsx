/*
 * Lays out the charge screen: the balance, the packs on sale, the legal notes and the dialogs of a
 * purchase. createContainer joins it to usePrepaidPointCharge, whose state and actions arrive as
 * props. A tap on a pack calls onChoose; from then on the single value `dialog` decides which of
 * the three modals is open, so two can't show at once.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { useTranslator } from '~/locales/useTranslator';
import { CardRegisterModal } from '../shared/CardRegisterModal';
import { PackSkeletons } from '../shared/PackSkeletons';
import { PointPackCard } from '../shared/PointPackCard';
import { PurchaseLegalNotes } from '../shared/PurchaseLegalNotes';
import { PointBalance } from './PointBalance';
import { PointChargeCompleteModal } from './PointChargeCompleteModal';
import { PointChargeConfirmModal } from './PointChargeConfirmModal';
import { usePrepaidPointCharge } from './usePrepaidPointCharge';

export function PrepaidPointChargeTemplate({ state, onChoose, onDismiss }: ViewProps<typeof usePrepaidPointCharge>) {
  const { t } = useTranslator('prepaidPointCharge');
  // This onClose reports nothing, whereas the onDismiss prop also tracks a cancellation; the
  // confirm dialog gets both.
  const { pack, dialog, onBuy, onClose } = state.buyPoints;

  // Cards wait while isPriceKnown is false, so a pack can't be chosen at a price that may be out
  // of date.
  return (
    <PageFrame page="PrepaidPointCharge" margin header={{ title: t('title') }}>
      <PointBalance point={state.point} loading={state.loading} />
      <InfiniteList
        {...state.list}
        nodes={state.packs?.edges.map(({ node }) => (
          <PointPackCard key={node.id} pack={node} isWaiting={!state.isPriceKnown} onClick={() => onChoose(node)} />
        ))}
        componentProps={{ spacing: 3 }}
        emptyMessage={t('emptyPurchasablePrepaidPoints')}
        loadingComponent={<PackSkeletons count={6} />}
      />
      <PurchaseLegalNotes />
      <PointChargeConfirmModal
        open={dialog === 'confirm'}
        pack={pack}
        onClose={onClose}
        onDismiss={onDismiss}
        onConfirm={onBuy}
      />
      <PointChargeCompleteModal open={dialog === 'completed'} pack={pack} onClose={onClose} />
      <CardRegisterModal open={dialog === 'cardMissing'} onClose={onClose} />
    </PageFrame>
  );
}

export const PrepaidPointChargeContainer = createContainer(usePrepaidPointCharge, PrepaidPointChargeTemplate);
