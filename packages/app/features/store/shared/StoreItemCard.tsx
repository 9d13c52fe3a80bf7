import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, ItemImageArea, ItemImageAreaSkeleton, PointDisplay, SkeletonText } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { styleMixins } from '~/core/theme/styleMixins';
import { useTranslator } from '~/locales/useTranslator';

/** An item in the search index. */
export interface StoreItemSearchRecord {
  id: string;
  title: string;
  type: string;
  /** Points for one copy. */
  price?: number | null;
  /** How many there are in all; unlimited if missing or 0. */
  issuedNumber?: number | null;
  purchasedNumber?: number | null;
  nft?: { chains?: readonly unknown[] | null } | null;
  thumbnail?: { front?: { uri?: string | null; mediumUri?: string | null } | null } | null;
}

interface StoreItemCardProps {
  artistId: string;
  item: StoreItemSearchRecord;
  size?: 'default' | 'small';
  onClick?: () => void;
}

const { prepaidPoint } = EnvironmentConfig.modules;
const lowStock = 9;
/** The image's full width. In a wider column it stays at the left, above the text. */
const imageWidth = 104;

/** An item for sale; the whole card leads to it. */
export function StoreItemCard({ artistId, item, size = 'default', onClick }: StoreItemCardProps) {
  const { routerPages, generatePath } = useRouter();
  const { id: itemId, title, price, nft, thumbnail } = item;
  const isSmall = size === 'small';
  const image = thumbnail?.front?.mediumUri || thumbnail?.front?.uri;

  return (
    <ButtonBase
      href={generatePath(routerPages.ArtistStoreItemDetail, { artistId, itemId })}
      onClick={onClick}
      sx={{ display: 'block', width: isSmall ? 60 : '100%', borderRadius: 1, textAlign: 'left' }}
    >
      <Box sx={{ position: 'relative', maxWidth: imageWidth }}>
        <ItemImageArea src={image ?? undefined} alt={isSmall ? title : ''} size={isSmall ? 'small' : 'medium'} fullWidth />
        {nft?.chains && (
          <Icons.Nft
            filledColor
            titleAccess="NFT"
            fontSize={isSmall ? 'small' : 'large'}
            sx={{ position: 'absolute', right: 0, bottom: 4 }}
          />
        )}
      </Box>
      {!isSmall && (
        <>
          <Typography variant="overline" component="h3" sx={{ display: 'block', mt: 1, ...styleMixins.lineCamp(1) }}>
            {title}
          </Typography>
          <Stock {...item} />
        </>
      )}
      {prepaidPoint && <PointDisplay point={(price ?? 0).toLocaleString('en')} size={isSmall ? 'small' : 'medium'} />}
    </ButtonBase>
  );
}

/** How many are left. Keeps its line when there is nothing to say, so that all cards are equally high. */
export function Stock({ issuedNumber, purchasedNumber }: Pick<StoreItemSearchRecord, 'issuedNumber' | 'purchasedNumber'>) {
  const { t } = useTranslator('artistStore');
  const remaining = (issuedNumber ?? 0) - (purchasedNumber ?? 0);
  return (
    <Stack direction="row" spacing={1} sx={{ alignItems: 'center', height: 16 }}>
      {!!issuedNumber && (
        <>
          <Typography variant="overline" noWrap sx={{ color: 'text.secondary' }}>
            {t('remaining')}
          </Typography>
          <Typography variant="overline" sx={{ color: remaining > lowStock ? 'text.primary' : 'error.main' }}>
            {`${remaining}/${issuedNumber}`}
          </Typography>
        </>
      )}
    </Stack>
  );
}

/** As high as a card, so that nothing moves when the items come. */
export function StoreItemCardSkeleton({ size = 'default' }: Pick<StoreItemCardProps, 'size'>) {
  if (size === 'small') {
    return (
      <Stack sx={{ width: 60 }}>
        <ItemImageAreaSkeleton size="small" />
        {prepaidPoint && <SkeletonText variant="subtitle1" />}
      </Stack>
    );
  }
  return (
    <Stack sx={{ height: prepaidPoint ? 222 : 198, overflow: 'hidden' }}>
      <Skeleton variant="rectangular" height={166} sx={{ flexShrink: 0, maxWidth: imageWidth }} />
      <SkeletonText variant="small" width="50%" />
      <SkeletonText variant="small" width="30%" />
      {prepaidPoint && <SkeletonText variant="medium" width="50%" />}
    </Stack>
  );
}
