/*
 * Shows an item that the fan lacks, with a button that leads on to the owners who could trade it
 * and a bar of actions below. The button exists only if the trade module is switched on; without
 * it, nothing here calls `onNextStep`.
 */
import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import type { MouseEventHandler } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { ItemActionBar } from '~/features/items/shared/ItemActionBar';
import { UserItemDetailCard } from '~/features/items/shared/UserItemDetailCard';
import { useTranslator } from '~/locales/useTranslator';
import type { CollectionItemDetailQuery } from './CollectionItemDetail.generated';

interface CollectionItemDetailBodyProps {
  item?: CollectionItemDetailQuery['item'];
  loading: boolean;
  onNextStep: MouseEventHandler<HTMLElement>;
}

export function CollectionItemDetailBody({ item, loading, onNextStep }: CollectionItemDetailBodyProps) {
  const { t } = useTranslator('collectionItemDetail');
  // `handleLoginModal()` is called while rendering, and what it returns is the click handler. Here
  // it gets no callback, unlike in the template, where it wraps `showUsers`.
  const { handleLoginModal } = useLoginGuard();
  // This must stay below the hooks, which have to run in the same order with and without an item.
  if (!item) return null;

  return (
    <Stack sx={{ minHeight: '100%' }}>
      <UserItemDetailCard item={item} loading={loading} noItem>
        {EnvironmentConfig.modules.trade && (
          <Button variant="outlined" onClick={onNextStep}>
            {t('checkWhoCanTrade')}
          </Button>
        )}
      </UserItemDetailCard>
      <ItemActionBar
        itemId={item.id}
        artistId={item.issuedArtist?.id ?? ''}
        startItems={[{ type: 'itemInfo', onClick: handleLoginModal() }]}
        endItems={[{ type: 'comment', title: item.commentCount ?? 0 }]}
      />
    </Stack>
  );
}
