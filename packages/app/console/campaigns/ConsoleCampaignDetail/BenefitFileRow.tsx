/*
 * Shows a chosen audio or video file as a row with two click targets: the icon and name call
 * `onClick`, the trash button calls `onRemove`. It holds no state, so the parent must pass new
 * props after either.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton, Icons } from 'morvel-ui';

interface BenefitFileRowProps {
  type: 'audio' | 'video';
  filename: string;
  /** Lets the artist choose another file. */
  onClick: () => void;
  onRemove: () => void;
}

const icons = { audio: Icons.Audio, video: Icons.Video };

export function BenefitFileRow({ type, filename, onClick, onRemove }: BenefitFileRowProps) {
  const Icon = icons[type];
  // The remove button is a sibling of the ButtonBase, not its child, so removing a file doesn't
  // also trigger `onClick`.
  return (
    <Stack direction="row" sx={{ alignItems: 'center', width: '100%', height: 50, borderRadius: 1, bgcolor: 'grey.100' }}>
      <ButtonBase
        onClick={onClick}
        sx={{ flex: 1, minWidth: 0, gap: 3, px: 4, height: '100%', justifyContent: 'flex-start', borderRadius: 'inherit' }}
      >
        <Icon fontSize="small" />
        <Typography variant="body2" noWrap>
          {filename}
        </Typography>
      </ButtonBase>
      <IconButton.Close named="Trash" size="small" onClick={onRemove} sx={{ mx: 2 }} />
    </Stack>
  );
}
