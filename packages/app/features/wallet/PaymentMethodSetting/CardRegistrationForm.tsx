/*
 * Collects a new card and hands it to `onSubmitCreatePayment`. The schema checks the input first;
 * then `submit` waits for the registration and reports success, while a failure goes to
 * `handleError`. Masked fields keep blanks for characters that weren't typed, as in a security
 * code of three digits under a mask of four. These blanks stay in the submitted values and are
 * removed by `toCardTokenInput`.
 */
import Typography from '@mui/material/Typography';
import { Button, MaskedInputField, TextInputField } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { OperationError } from '~/data/client/OperationError';
import { useTranslator } from '~/locales/useTranslator';
import { type CardFormValues, expiryPattern } from './cardForm';

/**
 * Blanks have to match as well: the mask separates groups of digits with spaces, and a card number
 * of fifteen digits leaves its last place blank.
 */
const digits = { pattern: '[0-9\\s]*' };

export function CardRegistrationForm({
  onSubmitCreatePayment,
}: {
  /**
   * Has to reject when the card wasn't registered, since resolving shows the success message.
   * While the promise is pending the button stays busy, also when the page is about to be left for
   * the bank's.
   */
  onSubmitCreatePayment: (values: CardFormValues) => Promise<void>;
}) {
  const { t } = useTranslator('paymentCreate');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<CardFormValues>({
    // Joi's strings refuse '' by default, so a field left at its default value isn't accepted.
    // Only the expiry has to match a pattern: "12/25" and "1225" pass, "13/25" doesn't.
    schema: (joi) => ({
      cardNumber: joi.string().label(translateLabel('paymentCreate.cardNumber')),
      cardHolder: joi.string().label(translateLabel('paymentCreate.cardHolder')),
      securityCode: joi.string().label(translateLabel('paymentCreate.securityCode')),
      expirationDate: joi.string().pattern(expiryPattern).label(translateLabel('paymentCreate.expirationDate')),
    }),
    defaultValues: { cardNumber: '', cardHolder: '', securityCode: '', expirationDate: '' },
  });
  // `form` is kept as a whole too, because `applyServerErrors` needs it.
  const { register, handleSubmit, formState } = form;
  const { errors } = formState;

  // The message comes after the `await`, so a rejection skips it and reaches the `catch` of the
  // form's `onSubmit`.
  const [submit, busy] = useAsyncAction(async (values: CardFormValues) => {
    await onSubmitCreatePayment(values);
    showMessage(t('success'));
  });

  // Only an `OperationError` can be matched to the form. A card that the card service refuses
  // arrives as a plain `Error` and is just shown as a message.
  function handleError(error: unknown) {
    if (error instanceof OperationError) applyServerErrors(error, form, showError);
    else showError(error);
  }

  return (
    <FormContainer onSubmit={handleSubmit((values) => submit(values).catch(handleError))}>
      <Typography variant="h5" component="h2" sx={{ py: 5 }}>
        {t('register')}
      </Typography>
      <MaskedInputField
        t={t}
        mask="0000 0000 0000 0000"
        placeholder={t('cardNumberPlaceholder')}
        autoComplete="cc-number"
        inputProps={digits}
        error={errors.cardNumber}
        {...register('cardNumber')}
      />
      <TextInputField t={t} autoComplete="cc-name" error={errors.cardHolder} {...register('cardHolder')} />
      <MaskedInputField
        t={t}
        mask="0000"
        placeholder={t('securityCodePlaceholder')}
        autoComplete="cc-csc"
        inputProps={digits}
        error={errors.securityCode}
        {...register('securityCode')}
      />
      <MaskedInputField
        t={t}
        mask="00/00"
        placeholder={t('expirationDatePlaceholder')}
        autoComplete="cc-exp"
        inputProps={{ pattern: '[0-9\\/]*' }}
        error={errors.expirationDate}
        {...register('expirationDate')}
      />
      <ContentContainer sx={{ py: 6, textAlign: 'center' }}>
        <Button type="submit" size="large" loading={busy} sx={{ width: 244 }}>
          {t('submit')}
        </Button>
      </ContentContainer>
    </FormContainer>
  );
}
