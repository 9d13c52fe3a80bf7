import ButtonBase from '@mui/material/ButtonBase';
import type { SxProps, Theme } from '@mui/material/styles';
import { Icons } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface WallpaperClearTileProps {
  /** False once this tile is chosen, which disables it. */
  selected: boolean;
  onClick: () => void;
  sx?: SxProps<Theme>;
}

/** The first tile, with which the fan chooses to have no wallpaper or avatar. */
export function WallpaperClearTile({ selected, onClick, sx = [] }: WallpaperClearTileProps) {
  const { t } = useTranslator('iconButton');
  return (
    <ButtonBase
      aria-label={t('Trash')}
      disabled={!selected}
      onClick={onClick}
      sx={[tile, !selected && { opacity: 0.5 }, sx].flat()}
    >
      <Icons.Trash sx={{ color: 'primary.main' }} />
    </ButtonBase>
  );
}

const tile = { width: '100%', minHeight: 70, bgcolor: 'grey.50' } as const;
