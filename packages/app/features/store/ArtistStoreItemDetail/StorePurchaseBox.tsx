/*
 * Lets the fan choose a number of copies and start buying them, with what is on show derived from
 * the item on each render. decidePurchase settles whether there is a box at all, what the button
 * says and whether it is enabled, while countPurchasable fills the list of numbers. The chosen
 * number is the only state kept here. It goes to isPending, which can keep a sold-out item open
 * for another try, and to onAsk, which supplies the button's click handler.
 */
import Box from '@mui/material/Box';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, PointDisplay, Select, SkeletonText } from 'morvel-ui';
import { type MouseEventHandler, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useTranslator } from '~/locales/useTranslator';
import { Stock } from '../shared/StoreItemCard';
import type { StoreItemDetailFragment } from './ArtistStoreItemDetail.generated';
import { countPurchasable, decidePurchase } from './decidePurchase';

interface StorePurchaseBoxProps {
  item: StoreItemDetailFragment;
  isWalletMissing: boolean;
  /** The price and the fan's balance are still being refetched. */
  isWaiting: boolean;
  /** Whether the answer to a purchase of so many copies got lost. */
  isPending: (count: number) => boolean;
  /**
   * Called while rendering, with the number chosen at that moment; what it returns is the click
   * handler.
   */
  onAsk: (count: number) => MouseEventHandler<HTMLElement>;
}

/** An item's price and stock, and the button to buy it. */
export function StorePurchaseBox({ item, isWalletMissing, isWaiting, isPending, onAsk }: StorePurchaseBoxProps) {
  const { t, i18n } = useTranslator('storeItemDetail');
  const { t: delivery } = useTranslator('deliveryManagement');
  const [count, setCount] = useState(1);
  // A pending purchase belongs to one exact number of copies, so this is asked again for each
  // choice. If all 100 of 100 copies are sold, 1 copy gives a disabled soldOut button, but 2
  // copies stay open to confirm if a purchase of 2 was never answered.
  const purchase = decidePurchase(item, isWalletMissing, isPending(count));
  // The hooks have to stay above this return: an item can go off sale between two renders, and
  // React needs the same hooks to run in each.
  if (!purchase) return null;

  const limitCaption = t(item.price ? 'purchaseLimit' : 'acquireLimit');
  // What the fan can still buy, not the limit itself: with a limit of 5, 2 copies bought and
  // enough in stock, the list runs from 1 to 3 and the caption shows 3.
  const purchasable = countPurchasable(item);
  const counts = Array.from({ length: purchasable }, (_, index) => String(index + 1));
  // The chosen number stays: after a lost answer, a lower one would be a second purchase. If too few are left by now, the server
  // says so.
  if (count > purchasable) counts.push(String(count));
  const deadline = item.receptionPeriod?.formattedEndedAt;
  return (
    <Stack spacing={4}>
      {deadline && (
        <Typography variant="caption">
          {`${delivery('applyForShippingTitle')} / ${delivery('applicationDeadLine')}: ${deadline}`}
        </Typography>
      )}
      <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
        <Stack spacing={2} sx={{ justifyContent: 'center' }}>
          {EnvironmentConfig.modules.prepaidPoint && (
            <PointDisplay point={item.formattedPrice ?? 0} custom={{ fontSize: 'medium', variant: 'h2', spacing: 2 }} />
          )}
          {!!item.issuedNumber && <Stock {...item} />}
        </Stack>
        <Stack spacing={1} sx={{ width: 160 }}>
          <Select
            aria-label={limitCaption}
            listItems={counts.map((value) => ({ value, label: value }))}
            value={String(count)}
            onChange={(value) => setCount(Number(value))}
            disabled={!purchase.isEnabled}
            formControlProps={{ sx: { minWidth: 0, minHeight: 0 } }}
          />
          {!!item.purchaseLimitByUser && (
            <Typography variant="caption" sx={{ color: 'text.secondary' }}>
              {`${limitCaption}: ${purchasable}${i18n.language === 'ja' ? '枚' : ''}`}
            </Typography>
          )}
        </Stack>
      </Stack>
      <Button size="large" fullWidth disabled={!purchase.isEnabled || isWaiting} onClick={onAsk(count)}>
        {t(purchase.label)}
      </Button>
    </Stack>
  );
}

/**
 * The block on the right has the same width of 160 as the column with the number list.
 */
export function StorePurchaseBoxSkeleton() {
  return (
    <Stack direction="row" sx={{ justifyContent: 'space-between' }}>
      <Box sx={{ flex: 1 }}>
        <SkeletonText variant="medium" width="50%" />
        <SkeletonText variant="small" width="25%" />
      </Box>
      <Skeleton variant="rectangular" width={160} height={38} />
    </Stack>
  );
}
