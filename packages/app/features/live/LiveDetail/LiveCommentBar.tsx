/*
 * Renders the row under the comments in which a fan types a comment, shares the stream, opens the
 * gift sheet or taps the heart. The text in the single form field decides which buttons can be
 * reached: while it is empty, sharing, gifts and the heart are open, and with text in it they
 * collapse in favour of the send button. A submit hands the values to `onComment`, and the field
 * is emptied once that promise resolves. The heart's highlight is local state on a timer and
 * doesn't wait for the server.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { IconButton, TextInputField } from 'morvel-ui';
import { type ReactNode, useEffect, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import { maxCommentLength } from '~/features/comments/shared/useCommentForm';
import { useTranslator } from '~/locales/useTranslator';

interface LiveCommentBarProps {
  /** Rejects if the comment wasn't sent; then it stays in the field. */
  onComment: (values: { content: string }) => Promise<unknown>;
  onShare: () => unknown;
  /** Undefined until points can be sent: the button is disabled. */
  onOpenGifts: (() => void) | undefined;
  /**
   * The heart is lit before this is called, and the result is ignored, so the callback has to
   * handle its own failures.
   */
  onLike: () => unknown;
}

/** How long the heart stays highlighted after a tap, in milliseconds. */
const likedTime = 3000;

export function LiveCommentBar({ onComment, onShare, onOpenGifts, onLike }: LiveCommentBarProps) {
  const { t } = useTranslator('postDetail');
  const { showError } = useMessage();
  const [likedAt, setLikedAt] = useState(0);
  const form = useSchemaForm<{ content: string }>({
    schema: (joi) => ({ content: joi.string().allow('').max(maxCommentLength).label(t('comment')) }),
    defaultValues: { content: '' },
  });
  // The raw text counts, so a single blank already swaps the buttons.
  const isTyping = form.watch('content') !== '';
  const [send] = useAsyncAction(
    async (values: { content: string }) => {
      // A failed comment ends here as a message, and `form.reset` is skipped.
      try {
        await onComment(values);
        // Text that was typed meanwhile stays.
        if (form.getValues('content') === values.content) form.reset();
      } catch (error) {
        showError(error);
      }
    },
    { focusNext: () => form.setFocus('content') },
  );

  // `likedAt` is a time and not a flag, so that another tap changes it and starts the wait again.
  // With taps at 0 s and 2 s the heart stays lit until 5 s: the cleanup drops the first timer,
  // which would have put it out at 3 s. The cleanup also runs on unmount.
  useEffect(() => {
    // Zero means that no tap is being shown. The timer sets it back to zero, which runs the effect
    // once more and stops here.
    if (!likedAt) return;
    const timer = setTimeout(() => setLikedAt(0), likedTime);
    return () => clearTimeout(timer);
  }, [likedAt]);

  return (
    <Stack component="form" noValidate direction="row" onSubmit={form.handleSubmit(send)} sx={{ alignItems: 'center' }}>
      <Box sx={{ flex: 1, minWidth: 0 }}>
        <TextInputField {...form.register('content')} t={t} textFieldProps={field} />
      </Box>
      <Collapsible open={!isTyping}>
        <IconButton.Share color="white" onClick={() => onShare()} />
        {EnvironmentConfig.modules.prepaidPoint && (
          <IconButton.Point unique={false} disabled={!onOpenGifts} onClick={onOpenGifts} />
        )}
        <IconButton.Like
          liked={likedAt > 0}
          sx={{ svg: { color: likedAt ? 'like.tap' : 'white' } }}
          onClick={() => {
            setLikedAt(Date.now());
            onLike();
          }}
        />
      </Collapsible>
      <Collapsible open={isTyping}>
        <IconButton.Send type="submit" color="white" />
      </Collapsible>
    </Stack>
  );
}

/** Buttons that collapse to make room for others. Collapsed ones can't be focused. */
const Collapsible = ({ open, children }: { open: boolean; children: ReactNode }) => (
  <Box inert={!open} sx={{ ...collapsible, ...(!open && { gridTemplateColumns: '0fr', opacity: 0 }) }}>
    <Box sx={{ display: 'flex', minWidth: 0, overflow: 'hidden' }}>{children}</Box>
  </Box>
);

/**
 * A grid track can be animated from `1fr` to `0fr`, which a width of `auto` can't. It shrinks to
 * nothing only because the inner box has `minWidth: 0` and hides its overflow.
 */
const collapsible = { display: 'grid', gridTemplateColumns: '1fr', color: 'white', transition: 'all 0.2s' } as const;

const field = {
  helperText: null,
  autoComplete: 'off',
  inputProps: { enterKeyHint: 'send' },
  sx: { m: 0 },
} as const;
