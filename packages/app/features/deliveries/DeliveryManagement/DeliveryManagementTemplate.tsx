/*
 * Lays out the delivery page: the shipping address on top, then one tab for goods not yet applied
 * for and one for those applied for. Choosing a tab sets `status` in `useDeliveryManagement`,
 * which queries by it, and the result comes back through `state`. The labels must stand in the
 * order of `tabs`, since the index is the only link between them.
 */
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { FullWidthTabs } from '~/core/widgets/FullWidthTabs';
import { DeliveryStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { DeliveryItemList } from './DeliveryItemList';
import { ShippingAddressSection } from './ShippingAddressSection';
import { tabs, useDeliveryManagement } from './useDeliveryManagement';

export function DeliveryManagementTemplate({
  state,
  onApply,
  refetchLatest,
  onChangeStatus,
}: ViewProps<typeof useDeliveryManagement>) {
  const { t } = useTranslator('deliveryManagement');
  // `shown` keeps `deliveryItems` and `list`, which `DeliveryItemList` takes under the same names.
  const { status, user, merchItemDeliveryApplying, ...shown } = state;
  return (
    <PageFrame page="DeliveryManagement" header={{ title: t('title') }}>
      <ShippingAddressSection user={user} />
      <FullWidthTabs
        labels={[t('unapplied'), t('applied')]}
        value={tabs.indexOf(status)}
        onChange={(index) => onChangeStatus(tabs[index] ?? status)}
        disableAnimateTransitions
      >
        {tabs.map((tab) => (
          <DeliveryItemList
            key={tab}
            {...shown}
            applying={merchItemDeliveryApplying}
            hasRegisterAddress={Boolean(user?.address)}
            shortAddress={user?.address?.shortAddress ?? ''}
            hideSerial={tab === DeliveryStatus.Arranging}
            onApply={onApply}
            refetchLatest={refetchLatest}
          />
        ))}
      </FullWidthTabs>
    </PageFrame>
  );
}

/**
 * The hook's actions reach the template as props beside `state`.
 */
export const DeliveryManagementContainer = createContainer(useDeliveryManagement, DeliveryManagementTemplate);
