import Box from '@mui/material/Box';
import ButtonBase, { type ButtonBaseProps } from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, ItemImageArea } from 'morvel-ui';
import { styleMixins } from '~/core/theme/styleMixins';
import { RarityIcon } from './RarityIcon';

interface CollectionItemCardProps extends Omit<ButtonBaseProps, 'children'> {
  item?: {
    title?: string | null;
    thumbnail?: { front?: { smallUri?: string | null } | null } | null;
    rarityIconImage?: { smallUri?: string | null } | null;
  } | null;
  /** The fan doesn't own the item: its image is faint, behind a question mark. */
  noItem?: boolean;
  ownedCount?: number | null;
  href?: string;
}

/** An item in a grid: image, title and how many of it are owned. */
export function CollectionItemCard({ item, noItem, ownedCount, ...card }: CollectionItemCardProps) {
  const { title, thumbnail } = item ?? {};
  return (
    <ButtonBase {...card} sx={{ width: '100%', flexDirection: 'column', justifyContent: 'flex-start', borderRadius: 1 }}>
      {/* The background fills the tile where the image doesn't. */}
      <Box sx={{ width: '100%', borderRadius: 1, bgcolor: 'grey.50' }}>
        <ItemImageArea src={thumbnail?.front?.smallUri ?? ''} alt="" noItem={noItem} fullWidth />
      </Box>
      <Stack sx={{ width: '100%', minHeight: 48, pt: 1, textAlign: 'left' }}>
        <Stack direction="row" spacing={1}>
          <RarityIcon item={item} style={{ flexShrink: 0, marginTop: 2 }} />
          <Typography variant="overline" sx={{ ...styleMixins.lineCamp(2), wordBreak: 'break-all', lineHeight: 1.3 }}>
            {title}
          </Typography>
        </Stack>
        <Stack direction="row" spacing={1} sx={{ alignItems: 'center', color: 'text.secondary' }}>
          <Icons.OwnedItems fontSize="xSmall" />
          <Typography variant="overline">{ownedCount ?? 0}</Typography>
        </Stack>
      </Stack>
    </ButtonBase>
  );
}
