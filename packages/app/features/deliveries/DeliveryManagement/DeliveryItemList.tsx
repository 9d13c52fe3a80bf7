/*
 * Lists deliveries page by page and leads from a pressed card to the application. The card stores
 * its delivery in `chosen`; with an address the confirmation opens, without one the dialog that
 * asks for it. Confirming passes `chosen` to `onApply`, and closing either dialog clears it.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import { useState } from 'react';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { AddressMissingDialog } from './AddressMissingDialog';
import { ApplyForShippingDialog } from './ApplyForShippingDialog';
import { DeliveryItemCard } from './DeliveryItemCard';
import type { DeliveryItemBoxFragment, DeliveryItemsConnectionFragment } from './DeliveryManagement.generated';

interface DeliveryItemListProps {
  /**
   * Missing until loaded; then `nodes` is undefined too, which differs from the empty array of a
   * list without deliveries.
   */
  deliveryItems: DeliveryItemsConnectionFragment | null | undefined;
  list: PagedList;
  /** An application for shipping is being sent. */
  applying: boolean;
  hasRegisterAddress: boolean;
  shortAddress: string;
  hideSerial: boolean;
  onApply: (delivery: DeliveryItemBoxFragment) => Promise<unknown>;
  refetchLatest: () => unknown;
}

export function DeliveryItemList(props: DeliveryItemListProps) {
  const { deliveryItems, list, applying, hasRegisterAddress, shortAddress, hideSerial, onApply, refetchLatest } = props;
  const { t } = useTranslator('deliveryManagement');
  // Doubles as the open flag of both dialogs. They test `hasRegisterAddress` in opposite ways, so
  // they can't be open together.
  const [chosen, setChosen] = useState<DeliveryItemBoxFragment>();
  const close = () => setChosen(undefined);

  return (
    <>
      <InfiniteList
        {...list}
        nodes={deliveryItems?.edges.map(({ node }) => (
          <DeliveryItemCard key={node.id} delivery={node} hideSerial={hideSerial} onApply={setChosen} />
        ))}
        componentProps={{ spacing: 4, sx: { p: 5 } }}
        emptyMessage={t('deliveryEmpty')}
        loadingComponent={<DeliveryItemsSkeleton />}
      />
      <ApplyForShippingDialog
        open={Boolean(chosen) && hasRegisterAddress}
        onClose={close}
        applying={applying}
        shortAddress={shortAddress}
        onConfirm={async () => chosen && onApply(chosen)}
        onRefusal={() => {
          // `chosen` is a copy of the state at the press and wouldn't follow the refetched list.
          close();
          // The deadline may have passed.
          refetchLatest();
        }}
      />
      <AddressMissingDialog open={Boolean(chosen) && !hasRegisterAddress} onClose={close} />
    </>
  );
}

/**
 * Has the list's spacing and padding, so the cards come in where the placeholders stood.
 */
function DeliveryItemsSkeleton() {
  return (
    <Stack spacing={4} sx={{ p: 5 }}>
      {[1, 2, 3].map((row) => (
        <Skeleton key={row} variant="rectangular" height={212} sx={{ borderRadius: 1 }} />
      ))}
    </Stack>
  );
}
