/*
 * Shows a sheet in which a fan picks a number of points, writes a comment and sends both as one
 * gift. The outer component opens and closes the sheet, while the values, the errors and the
 * running request belong to the form inside it. A submit is validated first; on the web, a fan
 * without a registered card then gets the card dialog and nothing is sent. Otherwise the gift goes
 * to `onSubmit`. Success closes the sheet, and a failure shows a message and keeps what was
 * entered.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, IconButton, ScrollTag, TextInputField } from 'morvel-ui';
import { useEffect, useRef, useState } from 'react';
import { getPlatform } from '~/core/device/platform';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import { BottomSheet } from '~/core/widgets/BottomSheet';
import { isSendable, maxCommentLength } from '~/features/comments/shared/useCommentForm';
import { CardRegisterModal } from '~/features/wallet/shared/CardRegisterModal';
import { PointBalancePill } from '~/features/wallet/shared/PointBalancePill';
import { useTranslator } from '~/locales/useTranslator';

interface Gift {
  point: number;
  content: string;
}

interface SendPointFormProps {
  open: boolean;
  /** Whom the points are for. */
  displayName: string;
  /** The balance. */
  point: number;
  /**
   * Matters for sending on the web only; on other platforms the form doesn't look at it.
   */
  isCardRegistered: boolean;
  onClose: () => void;
  /**
   * Has to reject if the gift wasn't sent, since a resolved promise closes the sheet.
   */
  onSubmit: (gift: Gift) => Promise<unknown>;
  onOpenPointCharge: () => void;
}

/** Sends points with a comment. The form is reset each time it closes. */
export function SendPointSheet(props: SendPointFormProps) {
  const { t } = useTranslator('liveDetail');
  return (
    <BottomSheet
      name={t('sendPoint')}
      open={props.open}
      onClose={props.onClose}
      breakpoints={[0, 0.75, 1]}
      initialBreakpoint={0.75}
      handle
    >
      <SendPointForm {...props} />
    </BottomSheet>
  );
}

/**
 * `label` is shown and `value` goes into the form. `String` adds no separators, so 10_000 reads
 * "10000", unlike the balance, which is formatted as "10,000". The form's default of 100 is one of
 * these, so a tag is chosen from the start.
 */
const presets = [100, 200, 500, 1000, 2000, 5000, 10_000].map((value) => ({ label: String(value), value }));

function SendPointForm(props: SendPointFormProps) {
  const { open, displayName, point, isCardRegistered, onClose, onSubmit, onOpenPointCharge } = props;
  const { t } = useTranslator('liveDetail');
  const { showError } = useMessage();
  const [lacksCard, setLacksCard] = useState(false);
  const form = useSchemaForm<Gift>({
    schema: (joi) => ({
      point: joi.number().required(),
      // Phones add a blank after a word. With and without it, it is the same gift, which is paid once.
      content: joi.string().trim().required().max(maxCommentLength),
    }),
    defaultValues: { point: 100, content: '' },
  });
  // Turns the counter red when the comment is invalid, as `field` sets the helper text to null.
  const { errors } = form.formState;
  // This is the text as typed, whereas the schema trims what is submitted: "Hi " counts as 3 in
  // the counter and is sent as "Hi".
  const { point: chosen, content } = form.watch();

  // A ref and not state, because `send` has to read the current value after its wait, not the one
  // from the render in which it began.
  const isMounted = useRef(false);
  useEffect(() => {
    // Set here as well as cleared below, because React's Strict Mode runs effects, cleans them up
    // and runs them again in development. With `useRef(true)` alone the value would stay false
    // after that.
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);

  const [send, sending] = useAsyncAction(
    async (gift: Gift) => {
      // A rejection skips `onClose`, so the sheet stays open for another try.
      await onSubmit(gift);
      // If the sheet was closed meanwhile, it may be open again with another gift.
      if (isMounted.current) onClose();
    },
    { open },
  );
  const submit = form.handleSubmit(async (gift) => {
    // Checked before anything is sent. The form keeps its values behind the card dialog, so the
    // fan can submit the same gift again afterwards.
    if (getPlatform() === 'web' && !isCardRegistered) setLacksCard(true);
    else await send(gift).catch(showError);
  });

  return (
    <Stack component="form" noValidate onSubmit={submit} sx={{ px: 5, pt: 8, pb: 6 }}>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
        <Typography variant="h5" component="h2">
          {t('sendPointTitle', { displayName })}
        </Typography>
        <IconButton.Close edge="end" onClick={onClose} />
      </Stack>
      <Typography variant="body2" sx={{ mt: 2, mb: 5, color: 'text.secondary' }}>
        {t('sendPointDesc', { displayName })}
      </Typography>
      <Stack direction="row" sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
        <Typography variant="subtitle1">{t('numberPointToSend')}</Typography>
        <PointBalancePill point={point.toLocaleString('en')} onClick={onOpenPointCharge} />
      </Stack>
      <Box role="group" aria-label={t('numberPointToSend')}>
        <ScrollTag tags={presets} value={chosen} onClick={(value) => form.setValue('point', value)} />
      </Box>
      <Typography variant="caption" sx={{ mt: 3, textAlign: 'right', color: errors.content ? 'error.main' : 'text.secondary' }}>
        {`${content.length}/${maxCommentLength}`}
      </Typography>
      <Box>
        <TextInputField {...form.register('content')} t={t} textFieldProps={field} />
      </Box>
      <Typography variant="caption" sx={{ mt: 2, mb: 5, color: 'text.secondary' }}>
        {t('numberPointComment')}
      </Typography>
      <Button
        type="submit"
        size="large"
        disabled={!isSendable(content)}
        loading={sending}
        sx={{ alignSelf: 'center', minWidth: 212 }}
      >
        {t('sendPoint')}
      </Button>
      <CardRegisterModal open={lacksCard} onClose={() => setLacksCard(false)} />
    </Stack>
  );
}

/**
 * With several rows, Enter starts a new line and doesn't submit the form, so sending takes the
 * button.
 */
const field = { multiline: true, rows: 5, helperText: null, sx: { m: 0 } } as const;
