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
  /** What the fan can pay isn't known yet. */
  isWaiting: boolean;
  /** Nobody knows yet whether the last copies were paid. */
  isBuying: boolean;
  /** So many copies may be paid without the fan's having been told. */
  untoldCount: number | undefined;
  onAsk: (count: number) => MouseEventHandler<HTMLElement>;
}

/** What an item costs and how many are left, and the way to buy some. */
export function StorePurchaseBox({ item, isWalletMissing, isWaiting, isBuying, untoldCount, onAsk }: StorePurchaseBoxProps) {
  const { t } = useTranslator('storeItemDetail');
  // A fan who reloads the page after a lost answer finds as many chosen as before.
  const [count, setCount] = useState(untoldCount ?? 1);
  const purchase = decidePurchase(item, isWalletMissing, !!untoldCount);
  if (!purchase) return null;

  const limitCaption = t(item.price ? 'purchaseLimit' : 'acquireLimit');
  const purchasable = countPurchasable(item);
  const counts = Array.from({ length: purchasable }, (_, place) => String(place + 1));
  // What was chosen stays: after a lost answer a lower number would buy more. If too few are left by now, the server says so.
  if (count > purchasable) counts.push(String(count));
  return (
    <Stack spacing={4}>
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
            disabled={!purchase.isOpen}
            formControlProps={{ sx: { minWidth: 0, minHeight: 0 } }}
          />
          {!!item.purchaseLimitByUser && (
            <Typography variant="caption" sx={{ color: 'text.secondary' }}>
              {`${limitCaption}: ${purchasable}枚`}
            </Typography>
          )}
        </Stack>
      </Stack>
      <Button size="large" fullWidth loading={isBuying} disabled={!purchase.isOpen || isWaiting} onClick={onAsk(count)}>
        {t(purchase.label)}
      </Button>
    </Stack>
  );
}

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
