/*
 * Holds the selected tab, loads its deliveries and sends applications for shipping. A change of
 * `status` changes the query's variables, and so brings the other list.
 */
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { DeliveryStatus } from '~/data/types/schema.generated';
import { ApplyMerchItemDeliveryDocument, DeliveryManagementDocument } from './DeliveryManagement.generated';

/** The status that each tab lists. */
export const tabs = [DeliveryStatus.Unapplied, DeliveryStatus.Arranging] as const;
/**
 * Limits the state to the statuses that have a tab.
 */
type Tab = (typeof tabs)[number];

export function useDeliveryManagement() {
  // The page opens on the goods that can still be applied for.
  const [status, setStatus] = useState<Tab>(DeliveryStatus.Unapplied);
  const { data, previousData, page, list, refetch } = usePagedList(DeliveryManagementDocument, (answer) => answer.deliveryItems, {
    variables: { deliveryItemsStatusFilter: [status] },
  });
  const [apply] = useMutation(ApplyMerchItemDeliveryDocument);
  // The mutation takes a list of ids; one delivery is applied for at a time.
  const [onApply, merchItemDeliveryApplying] = useAsyncAction(({ id }: { id: string }) =>
    apply({ variables: { applyMerchItemDeliveryIds: [id] } }),
  );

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
      onApply,
      // Drops a failure, so callers may ignore the promise without causing an unhandled rejection.
      refetchLatest: () => refetch().catch(() => undefined),
    },
  };
}
