import { useState } from 'react';
import { useMessage } from '~/core/messages/useMessage';
import { usePagedList } from '~/core/widgets/usePagedList';
import { leavesOpen } from '~/data/client/OperationError';
import { useMutation } from '~/data/client/useMutation';
import { DeliveryStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ApplyMerchItemDeliveryDocument, DeliveryManagementDocument } from './DeliveryManagement.generated';

/** What each tab asks for. */
export const tabs = [DeliveryStatus.Unapplied, DeliveryStatus.Arranging] as const;
type Tab = (typeof tabs)[number];

export function useDeliveryManagement() {
  const { t } = useTranslator('deliveryManagement');
  const { showError, showMessage } = useMessage();
  const [status, setStatus] = useState<Tab>(DeliveryStatus.Unapplied);
  const { data, previousData, page, list, refetch } = usePagedList(DeliveryManagementDocument, (answer) => answer.deliveryItems, {
    variables: { deliveryItemsStatusFilter: [status] },
  });
  const [apply, { loading: merchItemDeliveryApplying }] = useMutation(ApplyMerchItemDeliveryDocument);

  return {
    state: {
      status,
      /** Undefined until it is known whether there is an address. */
      user: (data ?? previousData)?.user,
      deliveryItems: page,
      list,
      merchItemDeliveryApplying,
    },
    actions: {
      onChangeStatus: setStatus,
      async onApply({ id }: { id: string }) {
        try {
          await apply({ variables: { applyMerchItemDeliveryIds: [id] } });
          showMessage(t('applySuccess'));
        } catch (error) {
          showError(error);
          if (leavesOpen(error)) throw error;
          // The deadline may have passed.
          refetch().catch(() => undefined);
        }
      },
    },
  };
}
