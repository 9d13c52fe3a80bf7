import Stack from '@mui/material/Stack';
import type { ReactNode } from 'react';
import { ItemThumbnailType } from '~/data/types/schema.generated';
import { ItemFlipCard } from '~/features/items/shared/ItemFlipCard';
import { useTranslator } from '~/locales/useTranslator';
import { ItemStatusChips } from '../shared/ItemStatusChips';
import { ConsoleItemDetailHeader } from './ConsoleItemDetailHeader';
import type { ConsoleItem } from './useConsoleItemDetail';

export interface ConsoleItemViewProps {
  /** Undefined while it loads. */
  item?: ConsoleItem;
  /** The card shows its back. */
  isFlipped: boolean;
  onFlip: () => void;
}

interface ConsoleItemLayoutProps extends ConsoleItemViewProps {
  /** Shows a play button on the card's back. */
  onPlay?: () => void;
  /** Below the item's name. */
  controls: ReactNode;
  /** The type's own player or dialog. */
  children?: ReactNode;
}

/** The props of buttons that flip the card. They all have the same accessible name, whatever their icon. */
export function useFlipButton(onFlip: () => void) {
  const { t } = useTranslator('iconButton');
  return { size: 'small', bgcolor: 'primary.main', color: 'white', 'aria-label': t('Rotate'), onClick: onFlip } as const;
}

export function ConsoleItemLayout({ item, isFlipped, onFlip, onPlay, controls, children }: ConsoleItemLayoutProps) {
  const size = item?.thumbnailType === ItemThumbnailType.Square ? 'large-square' : 'x-large';
  return (
    <Stack spacing={4} sx={{ flexGrow: 1, alignItems: 'center', justifyContent: 'center', py: 4 }}>
      <ItemFlipCard
        loading={!item}
        flipProps={{ isFlipped }}
        imageAreaProps={{ thumbnail: item?.thumbnail, alt: item?.title, size, onClick: onFlip }}
        btnPlay={onPlay && { type: 'back', onClick: onPlay }}
      />
      {item && <ItemStatusChips {...item} />}
      <ConsoleItemDetailHeader item={item} />
      {controls}
      {children}
    </Stack>
  );
}
