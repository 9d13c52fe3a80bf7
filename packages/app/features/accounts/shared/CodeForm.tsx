import { Button, TextInputField } from 'morvel-ui';
import { getBrowserName } from '~/core/device/getBrowserName';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';

interface CodeFormProps {
  /** The field's name in validation messages. */
  label: string;
  placeholder: string;
  /** Another mail is being sent. */
  sending: boolean;
  onSubmit: (values: { code: string }) => Promise<void>;
  onResend: () => void;
}

/** The form for the mailed code of six characters, which can also be sent again. */
export function CodeForm({ label, placeholder, sending, onSubmit, onResend }: CodeFormProps) {
  const { t } = useTranslator('mailAuth');
  const { showError } = useMessage();
  const { register, handleSubmit, formState } = useSchemaForm({
    // A code that was copied often has a blank at its end.
    schema: (joi) => ({ code: joi.string().normalize('NFKC').replace(/\s/g, '').length(6).label(label) }),
    defaultValues: { code: '' },
  });
  const [verify, busy] = useAsyncAction(onSubmit);

  return (
    <FormContainer
      // Always in the message bar, never at the field: the error may concern what was typed on the previous screen.
      onSubmit={handleSubmit((values) =>
        verify(values).catch((error: unknown) => showError(error, { browserName: getBrowserName() })),
      )}
    >
      <TextInputField
        t={t}
        type="text"
        autoComplete="one-time-code"
        inputProps={{ inputMode: 'numeric', 'aria-label': placeholder }}
        titleProps={{ sx: { display: 'none' }, children: placeholder }}
        textFieldProps={{ placeholder }}
        error={formState.errors.code}
        {...register('code')}
      />
      <SubmitButton loading={busy}>{t('submit')}</SubmitButton>
      <ContentContainer sx={{ textAlign: 'right' }}>
        <Button variant="text" size="small" loading={sending} onClick={onResend}>
          {t('resend')}
        </Button>
      </ContentContainer>
    </FormContainer>
  );
}
