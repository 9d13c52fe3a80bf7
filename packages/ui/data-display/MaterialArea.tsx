/*
 * Shows one file as a preview with a trash button in its corner. `type` decides which field of the
 * resource is read: the URL for an image, the name for the rest, which get an icon beside it. The
 * button only calls `onClose`; removing the file is up to the parent.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import Typography from '@mui/material/Typography';
import { Audio } from '../icons/Audio';
import { Magazine } from '../icons/Magazine';
import { Video } from '../icons/Video';
import { Close } from '../inputs/icon-buttons/Close';

/** An uploaded file. Images are shown by their URL, other files by their name. */
export interface Material {
  imageUrl?: string | null;
  resourceName?: string | null;
  /** The file's id, or the path to which it was sent: what a form saves of it. */
  id?: string | null;
  imageUploadPath?: string | null;
}

interface MaterialAreaProps {
  /**
   * Must fit the resource: an image without `imageUrl` gets no `src`, and its name isn't shown
   * instead.
   */
  type: 'image' | 'pdf' | 'audio' | 'video';
  resource: Material;
  /** Style of the image's box. */
  sx?: SxProps<Theme>;
  onClose?: () => void;
  /**
   * Dims the whole area and disables the trash button.
   */
  disabled?: boolean;
}

/**
 * Has no entry for images, which are their own preview.
 */
const typeIcons = { pdf: Magazine, audio: Audio, video: Video };

/** An uploaded file, with a button that removes it. */
export function MaterialArea({ type, resource, sx, onClose, disabled = false }: MaterialAreaProps) {
  const isImage = type === 'image';
  // TypeScript narrows `type` through `isImage`, so the lookup is allowed without an image entry.
  const Icon = isImage ? undefined : typeIcons[type];

  return (
    <Box
      sx={{
        position: 'relative',
        overflow: 'hidden',
        width: isImage ? 'fit-content' : '100%',
        maxWidth: '100%',
        mx: 'auto',
        borderRadius: 1,
        bgcolor: 'grey.100',
        opacity: disabled ? 0.6 : 1,
      }}
    >
      {isImage ? (
        <Box sx={sx}>
          <Box
            component="img"
            src={resource.imageUrl ?? undefined}
            alt="item_image"
            sx={{ display: 'block', width: '100%', height: '100%', objectFit: 'contain' }}
          />
        </Box>
      ) : (
        <Stack direction="row" spacing={2} sx={{ alignItems: 'center', px: 5, py: 3 }}>
          {Icon && <Icon fontSize="small" sx={{ color: 'grey.700' }} />}
          <Typography variant="body2" sx={{ ...twoLines, pr: '16px' }}>
            {resource.resourceName}
          </Typography>
        </Stack>
      )}
      <Close
        named="Trash"
        size="small"
        disabled={disabled}
        onClick={onClose}
        bgcolor={isImage ? 'grey.50' : undefined}
        sx={{ position: 'absolute', top: 6, right: 6 }}
      />
    </Box>
  );
}

/**
 * Cuts a name after its second line. The clamp needs the `-webkit-box` display, the orientation
 * and the hidden overflow together; `anywhere` also breaks a long file name without spaces.
 */
const twoLines = {
  display: '-webkit-box',
  WebkitBoxOrient: 'vertical',
  WebkitLineClamp: 2,
  overflow: 'hidden',
  overflowWrap: 'anywhere',
} as const;
