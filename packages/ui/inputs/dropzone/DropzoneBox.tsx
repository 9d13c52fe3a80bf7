/*
 * Draws the frame that both forms of the dropzone share and leaves the button, and the input if
 * there is one, to its children. It keeps no state: progress, error and disabled come from the
 * caller. A bar at the top edge shows the upload, and the text below the icon is either the
 * description or the error.
 */
import Box, { type BoxProps } from '@mui/material/Box';
import LinearProgress from '@mui/material/LinearProgress';
import Typography from '@mui/material/Typography';
import { type ReactNode, type Ref, useId } from 'react';
import { Drop } from '../../icons/Drop';

export interface DropzoneBaseProps {
  /** In percent. */
  progress?: number;
  /** A file is being sent, even if `progress` is still unknown. */
  isSending?: boolean;
  /**
   * Not shown while `error` is set, as the error texts take its place.
   */
  description?: ReactNode;
  error?: boolean;
  /**
   * Only mutes the colours here; whoever passes the children must disable them too.
   */
  disabled?: boolean;
  /**
   * Spread after `boxProps`, so a prop that both have comes from here. Its `sx` is added to the
   * box's own styles.
   */
  dropzoneProps?: BoxProps;
  /** Has "selectFile", "dropzoneErrorTitle" and "dropzoneErrorDescription". */
  t: (key: string) => string;
}

interface DropzoneBoxProps extends DropzoneBaseProps {
  /** Handlers that make the box take dropped files. */
  boxProps?: BoxProps & { ref?: Ref<HTMLElement> };
  children: ReactNode;
}

/** The dashed box: how far the upload is, what may be uploaded, and what went wrong. */
export function DropzoneBox(props: DropzoneBoxProps) {
  // A progress of 0 shows no bar unless `isSending` is set, and then a moving one without a value.
  // 40 fills the bar to 40, and 120 is drawn as 100.
  const { progress = 0, isSending, description, error = false, disabled = false, dropzoneProps, t, boxProps, children } = props;
  // Names the progress bar by the text that is shown, be it description or error.
  const textId = useId();

  return (
    <Box
      {...boxProps}
      {...dropzoneProps}
      sx={[dashedBox, { borderColor: error ? 'error.main' : 'grey.300' }, dropzoneProps?.sx ?? []].flat()}
    >
      {(isSending || progress > 0) && (
        <LinearProgress
          variant={progress > 0 ? 'determinate' : 'indeterminate'}
          value={Math.min(progress, 100)}
          aria-labelledby={textId}
          sx={{ position: 'absolute', top: 0, left: 0, width: '100%' }}
        />
      )}
      <Drop sx={{ width: 56, height: 46, color: disabled ? 'grey.200' : 'grey.400' }} />
      <Box id={textId} sx={{ display: 'grid', gap: '4px', textAlign: 'center' }}>
        {error ? (
          <>
            <Typography variant="h5" component="p" sx={{ color: 'error.main' }}>
              {t('dropzoneErrorTitle')}
            </Typography>
            <Typography variant="subtitle2" component="p" sx={{ color: 'error.main' }}>
              {t('dropzoneErrorDescription')}
            </Typography>
          </>
        ) : (
          <Typography variant="body2" component="div" sx={{ color: disabled ? 'text.disabled' : 'text.secondary' }}>
            {description}
          </Typography>
        )}
      </Box>
      {children}
    </Box>
  );
}

/**
 * The relative position holds the progress bar at the top edge, and the hidden overflow clips it
 * at the rounded corners.
 */
const dashedBox = {
  position: 'relative',
  display: 'flex',
  flexDirection: 'column',
  alignItems: 'center',
  justifyContent: 'center',
  gap: 3,
  boxSizing: 'border-box',
  width: '80%',
  mx: 'auto',
  p: 7,
  overflow: 'hidden',
  border: '2px dashed',
  borderRadius: 1,
  color: 'grey.300',
} as const;
