/*
 * Draws one item as a pressable image, covered by a label if it is in use or newly chosen. The
 * mark picks both the label's text and its colours, and "choosing" adds an icon at the corner.
 */
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { CustomProfileItem, markOf } from './selection';
import { WallpaperTileOverlayLabel } from './WallpaperTileOverlayLabel';

interface CustomProfileItemTileProps {
  item: CustomProfileItem;
  /**
   * Separate from `isSelected`, as the two can differ. With "sea" current and untouched, its tile
   * is pressed but marked "setup"; after a tap on "hills", "sea" keeps "setup" and is no longer
   * pressed.
   */
  mark: ReturnType<typeof markOf>;
  isSelected: boolean;
  height: number;
  onClick: () => void;
}

/**
 * The keys are the marks that `markOf` returns, which also serve as translation keys. A new mark
 * needs an entry here and a text.
 */
const overlayStyles = {
  choosing: { bgcolor: 'grey.900', color: 'background.default', opacity: 0.8 },
  setup: { bgcolor: 'grey.50', opacity: 0.8 },
};

export function CustomProfileItemTile({ item, mark, isSelected, height, onClick }: CustomProfileItemTileProps) {
  const { t } = useTranslator('customProfileEditWallPaper');
  return (
    <ButtonBase
      aria-pressed={isSelected}
      onClick={onClick}
      sx={{ display: 'block', position: 'relative', width: '100%', height }}
    >
      <Box
        component="img"
        src={item.thumbnail.uri || undefined}
        alt={item.title}
        loading="lazy"
        sx={{ display: 'block', width: '100%', height: '100%', objectFit: 'cover', bgcolor: 'grey.50' }}
      />
      {mark && <WallpaperTileOverlayLabel text={t(mark)} sx={overlayStyles[mark]} />}
      {mark === 'choosing' && (
        <Icons.Selected sx={{ position: 'absolute', top: -10, right: -10, zIndex: 1, color: 'primary.main' }} />
      )}
    </ButtonBase>
  );
}
