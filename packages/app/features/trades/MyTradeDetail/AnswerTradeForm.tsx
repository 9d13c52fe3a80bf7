/*
 * Asks the fan to confirm an answer to a trade request in a full-screen dialog. Accepting and
 * declining share one form and differ only in a preset of text keys and button style. The form
 * holds no state: the caller keeps the message, the open flag and the progress, and does the
 * sending.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, TextInputField } from 'morvel-ui';
import { FormContainer } from '~/core/frame/FormContainer';
import { FullScreenDialog } from '~/core/frame/FullScreenDialog';
import { useTranslator } from '~/locales/useTranslator';

interface AnswerTradeFormProps {
  open: boolean;
  /**
   * Controlled by the caller, so text typed shows up only once `onChangeMessage` has stored it.
   */
  message: string;
  onChangeMessage: (message: string) => void;
  /**
   * Puts the button in its loading state while the answer is on its way.
   */
  submitting: boolean;
  /**
   * Gets no arguments: the caller already has the message.
   */
  onSubmit: () => void;
  onClose: () => void;
}

/**
 * `as const` keeps the exact strings, so the keys and variants are checked as literals and not as
 * any string.
 */
const answers = {
  accept: { title: 'trade', field: 'acceptComment.content', note: 'acceptConfirmNote', variant: 'contained' },
  decline: { title: 'refuseTheTrade', field: 'declineComment.content', note: 'cancelConfirmNote', variant: 'outlined' },
} as const;

/**
 * The preset supplies what the caller can't pass, as its four keys are not among the form's public
 * props.
 */
export const AcceptTradeForm = (props: AnswerTradeFormProps) => <AnswerTradeForm {...answers.accept} {...props} />;
export const DeclineTradeForm = (props: AnswerTradeFormProps) => <AnswerTradeForm {...answers.decline} {...props} />;

/** Asks for confirmation before a request is accepted or declined, which is final, and takes an optional message. */
function AnswerTradeForm(props: AnswerTradeFormProps & (typeof answers)[keyof typeof answers]) {
  // `title` serves both as the dialog's heading and as the button's text, so the two always name
  // the same answer.
  const { title, field, note, variant, open, message, onChangeMessage, submitting, onSubmit, onClose } = props;
  const { t } = useTranslator('myTradeDetail');
  return (
    <FullScreenDialog open={open} onClose={onClose} title={t(title)}>
      <FormContainer
        onSubmit={(event) => {
          // Without this the browser would submit the form itself and reload the page.
          event.preventDefault();
          onSubmit();
        }}
        sx={{ px: 5, py: 5, textAlign: 'center' }}
      >
        <Typography variant="subtitle1" component="p" sx={{ textAlign: 'left' }}>
          {t('transactionMessage')}{' '}
          <Box component="span" sx={{ color: 'text.secondary', fontWeight: 'normal' }}>
            {t('any')}
          </Box>
        </Typography>
        <TextInputField
          t={t}
          name={field}
          value={message}
          onChange={({ target }) => onChangeMessage(target.value)}
          multiline
          minRows={5}
          maxRows={5}
        />
        <Typography variant="body2" sx={{ mb: 6, textAlign: 'left' }}>
          {t(note)}
        </Typography>
        <Button type="submit" size="large" variant={variant} loading={submitting} sx={{ minWidth: 244 }}>
          {t(title)}
        </Button>
      </FormContainer>
    </FullScreenDialog>
  );
}
