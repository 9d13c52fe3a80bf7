import { useState } from 'react';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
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
  const client = useGraphqlClient();
  const [send, { loading: merchItemDeliveryApplying }] = useMutation(ApplyMerchItemDeliveryDocument);
  const apply = useSettle({
    act: (id: string, requestId) => send({ variables: { applyMerchItemDeliveryIds: [id] }, requestId }),
    async isDone(id) {
      const { data: now } = await client.query({
        query: DeliveryManagementDocument,
        variables: { deliveryItemsStatusFilter: [DeliveryStatus.Arranging] },
        fetchPolicy: 'network-only',
      });
      const applied = now?.deliveryItems?.edges.find(({ node }) => node.id === id)?.node;
      if (!applied) return false;
      // The application's own answer was lost, so write it into the cache by hand: the goods then leave the other list.
      const [query, variables] = [ApplyMerchItemDeliveryDocument, { applyMerchItemDeliveryIds: [id] }];
      client.cache.write({ dataId: 'ROOT_MUTATION', query, variables, result: { applyMerchItemDelivery: [applied] } });
      return true;
    },
  });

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
          await apply(id);
          showMessage(t('applySuccess'));
        } catch (error) {
          showError(error);
          // The deadline may have passed.
          refetch().catch(() => undefined);
        }
      },
    },
  };
}
