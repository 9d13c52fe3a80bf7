/*
 * Shows an item that a fan can claim with a code. `ClaimScreen` is given the load state, the claim
 * status, the claim action and the view for the reward, while the item's header, description and
 * action bar are passed as its children. The item is checked for null once, before those children,
 * so the blocks further down can rely on having it.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, ItemImageArea, SerialNumber } from 'morvel-ui';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ClaimScreen } from '../shared/claim/ClaimScreen';
import { ItemActionBar } from '../shared/ItemActionBar';
import { ItemAttributes } from '../shared/ItemAttributes';
import type { QRcodeGetItemQuery } from './QRcodeGetItem.generated';
import { useQRcodeGetItem } from './useQRcodeGetItem';

/**
 * The item itself can't be null here, but its fields still can.
 */
type Item = NonNullable<QRcodeGetItemQuery['item']>;

export function QRcodeGetItemTemplate({ state, onGetItem }: ViewProps<typeof useQRcodeGetItem>) {
  const { t } = useTranslator('qrCodeGetItem');
  const { routerPages, generatePath } = useRouter();
  // The `itemInfo` entry below passes only this guard as its click handler and no `href`, so
  // `ItemActionBar` supplies its preset link.
  const { handleLoginModal } = useLoginGuard();
  // `isClaimed` has three values: undefined while the serial is unknown, true once it has an
  // `authenticatedAt`, otherwise false. A pending claim forces false: with the date set and
  // `isPending` true, `true && !true` gives false, so a fan whose answer was lost isn't told that
  // the item is taken.
  const { loading, failure, itemId, item, isPending } = state;

  // The `reward` element is built on every render, even before there is an item, which is why its
  // fields are read with optional chaining.
  return (
    <ClaimScreen
      page="QRcodeGetItem"
      t={t}
      loading={loading}
      failure={failure}
      isClaimed={item?.serial ? !!item.serial.authentication?.authenticatedAt && !isPending : undefined}
      claimedText={t('onCheckTextCannot')}
      onClaim={onGetItem}
      reward={
        <>
          <Box sx={{ filter: item?.rarity?.id === 'superrare' ? 'drop-shadow(0 0 40px yellow)' : undefined }}>
            <ItemImageArea size="large" src={item?.thumbnail?.front?.uri ?? ''} alt={item?.title} />
          </Box>
          <Button variant="outlined" href={generatePath(routerPages.OwnedItemDetail, { itemId })}>
            {t('checkItem')}
          </Button>
        </>
      }
    >
      {item && (
        <Stack spacing={5} sx={{ pt: 4 }}>
          <QRItemHeaderBlock item={item} />
          <QRItemInformationBlock item={item} />
          <ItemActionBar
            itemId={itemId}
            artistId={item.issuedArtist?.id ?? ''}
            startItems={[{ type: 'itemInfo', onClick: handleLoginModal() }]}
            endItems={[{ type: 'comment', title: item.commentCount ?? 0 }]}
          />
        </Stack>
      )}
    </ClaimScreen>
  );
}

/**
 * The image has an empty `alt` because the title is given as text right below it.
 */
function QRItemHeaderBlock({ item }: { item: Item }) {
  const { t } = useTranslator('qrCodeGetItem');
  return (
    <Stack spacing={3} sx={{ alignItems: 'center', px: 5 }}>
      <ItemImageArea size="large" src={item.thumbnail?.front?.smallUri ?? undefined} alt="" />
      <Typography variant="h4" component="h1" sx={{ maxWidth: '100%', overflowWrap: 'anywhere', textAlign: 'center' }}>
        {item.title}
      </Typography>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', maxWidth: '100%' }}>
        <Typography variant="caption" sx={{ flexShrink: 0 }}>
          {t('serialNumber')}
        </Typography>
        <SerialNumber label={item.serial?.id} />
      </Stack>
    </Stack>
  );
}

/**
 * An empty description also falls back to the ticket's text, which `??` wouldn't do. Line breaks
 * in the text are kept.
 */
function QRItemInformationBlock({ item }: { item: Item }) {
  return (
    <Stack spacing={5} sx={{ px: 5 }}>
      <Typography sx={{ overflowWrap: 'anywhere', whiteSpace: 'pre-wrap' }}>
        {item.description || item.metadata?.ticket?.description}
      </Typography>
      <ItemAttributes item={item} />
    </Stack>
  );
}

export const QRcodeGetItemContainer = createContainer(useQRcodeGetItem, QRcodeGetItemTemplate);
