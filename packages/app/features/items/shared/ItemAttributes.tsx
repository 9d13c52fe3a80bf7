import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';

export interface AttributedItem {
  type?: string | null;
  /** Without it the item is issued without limit. */
  issuedNumber?: number | null;
  rarity?: { name?: string | null } | null;
  rarityIconImage?: { smallUri?: string | null } | null;
}

const typeIcons: Partial<Record<string, typeof Icons.Audio>> = {
  audio: Icons.Audio,
  video: Icons.Video,
  magazine: Icons.Magazine,
  merch: Icons.Merch,
  wallpaper: Icons.Wallpaper,
  ticket: Icons.Ticket,
};

/** How rare an item is, how many there are, and of what kind. */
export function ItemAttributes({ item }: { item?: AttributedItem | null }) {
  // The only text table that has both "Super Rare" and "SuperRare".
  const { t } = useTranslator('qrCodeGetItem');
  const rarityIcon = item?.rarityIconImage?.smallUri;
  // The name comes from the server, and is shown as it is if it has no translation.
  const rarity = item?.rarity?.name;
  // A type newer than this version has no translation, and its name in the API isn't for fans.
  const type = item?.type;
  const TypeIcon = type && typeIcons[type];

  return (
    <Stack direction="row" divider={<Divider orientation="vertical" flexItem />} sx={{ width: '100%' }}>
      <Attribute label={t('rarity')}>
        {rarityIcon && <img src={rarityIcon} alt="" height={12} />}
        <span>{rarity ? t([rarity], rarity) : '-'}</span>
      </Attribute>
      <Attribute label={t('numberOfIssues')}>{item?.issuedNumber ?? '∞'}</Attribute>
      <Attribute label={t('type')}>
        {TypeIcon && <TypeIcon fontSize="xSmall" />}
        {type && <span>{t([type], '')}</span>}
      </Attribute>
    </Stack>
  );
}

function Attribute({ label, children }: { label: string; children: ReactNode }) {
  return (
    <Stack sx={{ flex: 1, alignItems: 'center', px: 1, textAlign: 'center' }}>
      <Typography variant="overline" sx={{ color: 'text.hint' }}>
        {label}
      </Typography>
      <Typography variant="subtitle2" component="div" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
        {children}
      </Typography>
    </Stack>
  );
}
