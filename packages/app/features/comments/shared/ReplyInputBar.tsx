/*
 * Collects the text and an optional photo of a comment and sends them through `onReply`.
 * `useCommentForm` holds what will be sent, while `useImageCropUpload` holds the picture being
 * chosen and its preview; the callback of the upload carries the path from one to the other.
 * Whether sending is allowed is worked out once, in `cannotSend`, and both the form and the button
 * follow it.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { IconButton, Image, TextInputField } from 'morvel-ui';
import { type FormEvent, type Ref, useImperativeHandle } from 'react';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useImageCropUpload } from '~/core/uploads/useImageCropUpload';
import { useTranslator } from '~/locales/useTranslator';
import { type CommentFormValues, maxCommentLength, useCommentForm } from './useCommentForm';

interface ReplyInputBarProps {
  /** Sends the comment; after a rejection everything typed is still there. */
  onReply: (values: CommentFormValues) => Promise<unknown>;
  /** Whether the comments have loaded, so that the new one can be added to them. */
  isReady: boolean;
  /** Hide the composer rather than unmount it: what was typed then outlives a failure to load. */
  hidden?: boolean;
  userId?: string;
  /** Offers to attach a photo. */
  visibleImage?: boolean;
  autoFocus?: boolean;
  /** The author of the comment that is being replied to. */
  replyToDisplayName?: string;
  /**
   * Without it the name of the person replied to is shown with no button to remove it.
   */
  onRemoveReplyToReply?: () => void;
  ref?: Ref<{ focus: () => void }>;
}

/** The composer at the bottom of the screen. */
export function ReplyInputBar(props: ReplyInputBarProps) {
  const { onReply, isReady, hidden, userId, visibleImage, autoFocus, replyToDisplayName, onRemoveReplyToReply, ref } = props;
  const { t } = useTranslator('postDetail');
  const { isLoggedIn, handleLoginModal } = useLoginGuard();
  // `form` is declared only below. That works because the callback runs after an upload, when this
  // render is long over; called during the render, it would throw.
  const photo = useImageCropUpload({ userId, callback: ({ tmpPath }) => form.setPhoto(tmpPath) });
  // The preview goes only after `onReply` has resolved. A rejection skips that line, so the photo
  // stays for another try.
  const form = useCommentForm(async (values) => {
    await onReply(values);
    if (values.resources) photo.handleRemoveFile();
  });
  // For a guest this is false, so the button stays live and its click reaches `handleLoginModal`.
  // A logged-in reader needs both conditions: with `isReady` false and `canSend` true, the result
  // is true and sending is blocked.
  const cannotSend = isLoggedIn && !(isReady && form.canSend);

  // Parents get this one method and not the DOM element.
  useImperativeHandle(ref, () => ({ focus: form.focus }), [form.focus]);

  // The preview and the path in the form are separate. Clearing only the preview would still send
  // the photo; clearing only the path would show one that isn't sent.
  function removePhoto() {
    photo.handleRemoveFile();
    form.setPhoto(null);
  }

  return (
    <Box hidden={hidden} data-composer sx={{ bgcolor: 'grey.50' }}>
      <Stack
        component="form"
        noValidate
        aria-label={t('sendComment')}
        onSubmit={cannotSend ? preventSubmit : form.onSubmit}
        spacing={2}
        sx={bar}
      >
        {replyToDisplayName && (
          <Stack direction="row" sx={{ alignItems: 'center', color: 'text.secondary' }}>
            <Typography variant="caption" component="p" noWrap sx={{ flex: 1 }}>
              {`${t('reply')}${replyToDisplayName}`}
            </Typography>
            {onRemoveReplyToReply && <IconButton.Close size="small" onClick={onRemoveReplyToReply} />}
          </Stack>
        )}
        {photo.filePathAfterCrop && (
          <Stack direction="row" sx={{ alignItems: 'flex-start' }}>
            <Image src={photo.filePathAfterCrop} width={56} height={56} style={{ objectFit: 'contain' }} />
            <IconButton.Close named="Trash" size="small" onClick={removePhoto} />
          </Stack>
        )}
        {form.showsCounter && (
          <Typography
            variant="caption"
            component="p"
            sx={{ textAlign: 'right', color: form.error ? 'error.main' : 'text.secondary' }}
          >
            {`${form.length}/${maxCommentLength}`}
          </Typography>
        )}
        <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
          {visibleImage && (
            <IconButton.Image disabled={Boolean(photo.filePathAfterCrop)} onClick={handleLoginModal(photo.handleChoseFile)} />
          )}
          <Box sx={{ flex: 1, minWidth: 0 }}>
            <TextInputField {...form.field} t={t} autoFocus={autoFocus} textFieldProps={contentField} />
          </Box>
          <IconButton.Send
            type="submit"
            // Disabled only while there is no text. Otherwise `aria-disabled` marks it, so that Tab still reaches it.
            disabled={isLoggedIn && form.length === 0}
            aria-disabled={cannotSend}
            className={cannotSend ? 'Mui-disabled' : undefined}
            color={cannotSend ? 'inherit' : 'primary'}
            onClick={handleLoginModal()}
          />
        </Stack>
      </Stack>
      <photo.ImageEditModal {...photo.ModalProps} />
    </Box>
  );
}

/**
 * `aria-disabled` stops neither a click nor Enter. Without this handler the browser would submit
 * the form itself and load a new page.
 */
const preventSubmit = (event: FormEvent) => event.preventDefault();

/**
 * `border-box` counts the padding within the full width; otherwise the bar would be wider than its
 * parent.
 */
const bar = { boxSizing: 'border-box', width: '100%', px: 5, py: 3 } as const;

/**
 * The field starts with one line, grows to five and then scrolls. With no helper text below it, an
 * error shows in the colour of the counter.
 */
const contentField = { multiline: true, minRows: 1, maxRows: 5, helperText: null, sx: { m: 0, minWidth: 0 } } as const;
