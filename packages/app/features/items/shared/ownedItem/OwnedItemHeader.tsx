/*
 * Shows what an owned item is and how many of it the fan has: a title row with the NFT mark and,
 * for a protected holding, an icon, then a row with the rarity and the number owned. Title and
 * rarity come from `item`, while the count, the protection and the NFT state of the copies come
 * from `portfolio`.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import type { ItemDescriptionFragment } from '~/data/documents/fragments/ItemDescription.generated';
import { useTranslator } from '~/locales/useTranslator';
import { NftMark } from '../nft/NftMark';
import { RarityIcon } from '../RarityIcon';
import type { OwnedItem } from './useOwnedItemActions';

export function OwnedItemHeader({ portfolio, item }: { portfolio: OwnedItem; item: ItemDescriptionFragment }) {
  const { t } = useTranslator('ownedItemDetail');
  // Serves as the translation key and is passed as the second argument, too; without a rarity, the
  // row shows '-'.
  const rarityName = item.rarity?.name;
  // One NFT among the copies is enough: with three copies of which one is an NFT, the mark gets
  // opacity 1. With none, or without `serials`, it gets 0.4.
  const isNft = portfolio.serials?.some((serial) => serial.isNft);

  return (
    <Stack spacing={2} sx={{ alignItems: 'center', maxWidth: '100%', px: 5, boxSizing: 'border-box' }}>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center', maxWidth: '100%' }}>
        <NftMark item={item} sx={{ opacity: isNft ? 1 : 0.4 }} />
        {portfolio.isUserProtected && <Icons.UniqueProtect titleAccess={t('protect')} />}
        <Typography variant="h5" component="h1" sx={{ minWidth: 0, overflowWrap: 'anywhere', textAlign: 'center' }}>
          {item.title}
        </Typography>
      </Stack>
      <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
        <Label>{t('rarity')}</Label>
        <RarityIcon item={item} />
        <Typography variant="subtitle2" component="span">
          {rarityName ? t([rarityName], rarityName) : '-'}
        </Typography>
        <Label>{t('possessionNumber')}</Label>
        <Typography variant="subtitle2" component="span">
          {portfolio.number}
        </Typography>
      </Stack>
    </Stack>
  );
}

/**
 * Keeps the two captions alike and sets them apart from the values beside them by the hint colour.
 */
function Label({ children }: { children: string }) {
  return (
    <Typography variant="overline" sx={{ color: 'text.hint' }}>
      {children}
    </Typography>
  );
}
