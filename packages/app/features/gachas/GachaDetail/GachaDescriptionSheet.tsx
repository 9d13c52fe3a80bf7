/*
 * Shows a gacha's name and description in a bottom sheet, with the commercial law link after the
 * text. The name is both the visible heading and the sheet's accessible label.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { styleMixins } from '~/core/theme/styleMixins';
import { BottomDrawer } from './BottomDrawer';
import { CommercialLawLink } from './CommercialLawLink';

interface GachaDescriptionSheetProps {
  open: boolean;
  onClose: () => void;
  name: string;
  desc?: string | null;
}

export function GachaDescriptionSheet({ open, onClose, name, desc }: GachaDescriptionSheetProps) {
  // Only the inner box scrolls, so the title and the close button stay in view however long the
  // text is. Its tabIndex lets the keyboard focus and scroll it.
  return (
    <BottomDrawer open={open} onClose={onClose} label={name}>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between', mb: 3 }}>
        <Typography variant="h5" component="h2">
          {name}
        </Typography>
        <IconButton.Close edge="end" onClick={onClose} />
      </Stack>
      <Box tabIndex={0} sx={{ height: 240, overflowY: 'auto', ...styleMixins.hideScrollbar() }}>
        <Typography variant="body2" sx={{ mb: 5, whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>
          {desc}
        </Typography>
        <CommercialLawLink />
      </Box>
    </BottomDrawer>
  );
}
