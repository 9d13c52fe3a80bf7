import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { ItemImageArea } from 'morvel-ui';
import type { ReactNode } from 'react';
import { RarityIcon } from '~/features/items/shared/RarityIcon';
import { useTranslator } from '~/locales/useTranslator';
import type { MultipleItemsMissionFragment } from './MultipleItemsMission.generated';

interface RequiredItemRowProps {
  item: MultipleItemsMissionFragment | null | undefined;
  requiredCount: number | null | undefined;
  /** What follows the number, like "needed". */
  unit: string;
  /** A line below. */
  children?: ReactNode;
}

/** An item that a mission asks for, and how many of it. */
export function RequiredItemRow({ item, requiredCount, unit, children }: RequiredItemRowProps) {
  const { t } = useTranslator();
  // Names come from the server; one that has no text shows as it is.
  const rarity = item?.rarity?.name;
  return (
    <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
      <ItemImageArea size="x-small" src={item?.thumbnail?.front?.smallUri ?? undefined} alt="" />
      <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
        <Typography variant="subtitle1" component="h3" noWrap>
          {item?.title}
        </Typography>
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
          <Typography variant="caption" component="p" sx={{ display: 'flex', alignItems: 'center', gap: 1 }}>
            <RarityIcon item={item} />
            <span>{rarity ? t([rarity], rarity) : '-'}</span>
          </Typography>
          <Typography variant="caption" component="p">
            <Box component="span" sx={{ typography: 'h3', mr: 1 }}>
              {requiredCount}
            </Box>
            {unit}
          </Typography>
        </Stack>
        {children}
      </Stack>
    </Stack>
  );
}
