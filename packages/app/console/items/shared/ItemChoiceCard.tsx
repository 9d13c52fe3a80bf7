/*
 * Draws an item as a card with its image and title, and colours the border when it is chosen.
 * Callers can add parts before the image, below the title and at the end. With onSelect the card
 * acts as a toggle button; without it, it is mere display.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Card from '@mui/material/Card';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { ItemImageArea } from 'morvel-ui';
import type { ReactNode } from 'react';
import { styleMixins } from '~/core/theme/styleMixins';

/**
 * Just the fields that the card needs, so that items from different queries fit.
 */
export interface ChoiceItem {
  id: string;
  title: string;
  thumbnail: { front: { smallUri: string | null } | null } | null;
}

interface ItemChoiceCardProps {
  item: ChoiceItem;
  checked?: boolean;
  /** Makes the whole card a button. */
  onSelect?: () => void;
  /** Details below the title. */
  children?: ReactNode;
  /** Before the image. */
  start?: ReactNode;
  /** At the upper right. */
  end?: ReactNode;
}

/** An item that can be chosen, or has been. */
export function ItemChoiceCard({ item, checked = false, onSelect, children, start, end }: ItemChoiceCardProps) {
  const { title, thumbnail } = item;
  // The border has the same width in both states, so choosing a card doesn't shift its content.
  // aria-pressed tells screen readers what the colour shows.
  return (
    <Card
      elevation={0}
      sx={{ position: 'relative', border: 2, borderColor: checked ? 'primary.main' : 'grey.50', borderRadius: 1 }}
    >
      <Stack direction="row" spacing={4} sx={{ p: 4 }}>
        {start}
        <ItemImageArea size="small" src={thumbnail?.front?.smallUri ?? ''} alt="" />
        <Stack spacing={1} sx={{ flex: 1, minWidth: 0 }}>
          <Typography variant="h6" component="h2" sx={styleMixins.lineCamp(2)}>
            {title}
          </Typography>
          {children}
        </Stack>
        {end}
      </Stack>
      {onSelect && <ButtonBase aria-label={title} aria-pressed={checked} onClick={onSelect} sx={styleMixins.fillCard()} />}
    </Card>
  );
}
