import Avatar, { type AvatarProps } from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import CircularProgress from '@mui/material/CircularProgress';
import FormHelperText from '@mui/material/FormHelperText';
import Stack from '@mui/material/Stack';
import type { SxProps, Theme } from '@mui/material/styles';
import { type ComponentProps, type Ref, useId, useState } from 'react';
import { FieldTitle, type TitleProps } from './FieldTitle';
import type { FieldError, Translate } from './fieldTypes';

interface UploadedImage {
  fileUrl?: string;
  /** The path to which the image was sent, which the form saves. */
  tmpPath?: string;
}

interface AvatarUploadFieldProps extends Omit<ComponentProps<'input'>, 'onClick' | 'ref'> {
  /** Lets the user pick and upload an image. Resolves to nothing if the user chose none or it failed. */
  onClick: () => Promise<UploadedImage | null | undefined | void>;
  /** The chosen image is being uploaded. `onClick` alone doesn't tell: some browsers fire no event when their picker is closed. */
  isSending?: boolean;
  /** Its `src` is the image that is shown before an upload. */
  avatarProps?: AvatarProps;
  error?: FieldError;
  titleProps?: TitleProps;
  t: Translate;
  sx?: SxProps<Theme>;
  /** Ignored: the screen itself puts the uploaded image into its form. */
  ref?: Ref<HTMLInputElement>;
}

export function AvatarUploadField(props: AvatarUploadFieldProps) {
  const { type: _type, ref: _ref, onClick, isSending, avatarProps, error, titleProps, t, sx = [], ...registration } = props;
  const [uploaded, setUploaded] = useState<UploadedImage>();
  const errorId = useId();

  async function upload() {
    const image = await onClick();
    if (image) setUploaded(image);
  }

  return (
    <Stack sx={[{ alignItems: 'center', justifyContent: 'center' }, sx].flat()}>
      <ButtonBase
        aria-describedby={error && errorId}
        disabled={registration.disabled}
        onClick={() => void upload()}
        sx={{ flexDirection: 'column', borderRadius: 1 }}
      >
        <Box component="span" sx={{ position: 'relative' }}>
          <Avatar
            alt=""
            {...avatarProps}
            src={uploaded?.fileUrl ?? avatarProps?.src}
            sx={[{ width: 64, height: 64 }, avatarProps?.sx ?? []].flat()}
          />
          {isSending && <CircularProgress size="100%" thickness={3} sx={{ position: 'absolute', inset: 0 }} />}
        </Box>
        <FieldTitle titleProps={{ component: 'span', ...titleProps, children: t(`${registration.name}Title`) }} />
      </ButtonBase>
      <input {...registration} type="hidden" />
      {error && (
        <FormHelperText id={errorId} error>
          {error.message}
        </FormHelperText>
      )}
    </Stack>
  );
}
