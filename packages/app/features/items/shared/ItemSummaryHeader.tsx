/*
 * Centres an item's title above its rarity and the number of copies owned out of those issued. It
 * can be drawn before the item is there: the title stays empty, the rarity becomes a dash and the
 * number of issues ∞.
 */
import Avatar from '@mui/material/Avatar';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';
import type { AttributedItem } from './ItemAttributes';
import { RarityIcon } from './RarityIcon';

export interface ItemSummaryHeaderProps {
  item?: (AttributedItem & { title?: string | null }) | null;
  /** How many copies the shown fan owns; left out if that isn't known, or the item is shown without an owner. */
  possessionNumber?: number | null;
  /**
   * An empty string is turned into undefined, so that the Avatar gets no src and draws its own
   * fallback.
   */
  avatarUri?: string;
}

export function ItemSummaryHeader({ item, possessionNumber, avatarUri }: ItemSummaryHeaderProps) {
  const { t } = useTranslator('collectionItemDetail');
  // Rarity names are looked up here, in the translator's default texts, while the labels come from
  // collectionItemDetail. The raw name is the fallback.
  const { t: common } = useTranslator();
  const rarity = item?.rarity?.name;

  // With 2 copies out of 100 the last text reads "2 / 100". An unknown count leaves the left side
  // blank rather than claiming 0.
  return (
    <Stack spacing={2} sx={{ alignItems: 'center', maxWidth: '100%', px: 5, boxSizing: 'border-box' }}>
      <Typography variant="h5" component="h1" sx={{ maxWidth: '100%', overflowWrap: 'anywhere', textAlign: 'center' }}>
        {item?.title}
      </Typography>
      <Stack direction="row" spacing={5} sx={{ justifyContent: 'center' }}>
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          <Label>{t('rarity')}</Label>
          <RarityIcon item={item} />
          <Typography variant="subtitle2" component="span">
            {rarity ? common([rarity], rarity) : '-'}
          </Typography>
        </Stack>
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
          <Label>{t('possessionNumber')}</Label>
          <Avatar src={avatarUri || undefined} alt="" sx={{ width: 20, height: 20 }} />
          <Typography variant="subtitle2" component="span">
            {`${possessionNumber ?? ''} / ${item?.issuedNumber ?? '∞'}`}
          </Typography>
        </Stack>
      </Stack>
    </Stack>
  );
}

function Label({ children }: { children: string }) {
  return (
    <Typography variant="overline" sx={{ color: 'text.hint' }}>
      {children}
    </Typography>
  );
}
