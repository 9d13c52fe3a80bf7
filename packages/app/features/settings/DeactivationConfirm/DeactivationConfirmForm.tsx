/*
 * Asks why the fan is leaving and submits the answer, which deletes the account. The chosen reason
 * lives in the form's state: the list of reasons writes it, the schema checks it, and the screen
 * shows a text field when it is `other`. Submitting passes the checked values through
 * useAsyncAction to `onSubmit`, and a failure comes back to showFormError.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { TextInputField } from 'morvel-ui';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { showFormError } from '~/core/forms/showFormError';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationReasonList } from './DeactivationReasonList';
import type { DeactivationFormValues } from './useDeactivationConfirm';

/**
 * The list, the schema and the screen all compare with this one value, so the text field is
 * required exactly when it is shown.
 */
const other = '8';
/** In the order on screen, each with the number by which the server knows it. */
const reasons = [
  ['artistReason', '1'],
  ['favoriteArtistReason', '2'],
  ['itemReason', '3'],
  ['useAppReason', '4'],
  ['functionReason', '5'],
  ['priceReason', '6'],
  ['privacyReason', '7'],
  ['otherReason', other],
] as const;

/**
 * `onSubmit` must reject when the deletion fails, or the fan sees no error.
 */
export function DeactivationConfirmForm({ onSubmit }: { onSubmit: (values: DeactivationFormValues) => Promise<void> }) {
  const { t } = useTranslator('deactivationConfirm');
  const { showError } = useMessage();
  // The first reason is chosen from the start, so the form can be sent without any typing.
  const form = useSchemaForm<DeactivationFormValues>({
    // Joi refuses an empty string unless it is allowed. With reason '8', a text of three spaces is
    // trimmed to '' and refused; with '1', the empty text passes. `opinion` may be empty with any
    // reason.
    schema: (joi) => ({
      reasonNumber: joi.string().label(translateLabel('deactivationConfirm.reasonNumber')),
      otherReason: joi
        .string()
        .trim()
        .label(translateLabel('deactivationConfirm.otherReason'))
        .when('reasonNumber', { is: other, otherwise: joi.optional().allow('') }),
      opinion: joi.string().optional().allow('').label(translateLabel('deactivationConfirm.opinion')),
    }),
    defaultValues: { reasonNumber: '1', otherReason: '', opinion: '' },
  });
  // The radio buttons are not registered, so their value enters through `setValue`, which has to
  // ask for validation itself.
  const { register, handleSubmit, formState, setValue, watch } = form;
  const { errors, isValid } = formState;
  // Watching renders the form again on each new choice, so the text field comes and goes at once.
  const reasonNumber = watch('reasonNumber');
  // `busy` disables the button while the request runs, which keeps a second press from sending it
  // again.
  const [submit, busy] = useAsyncAction(onSubmit);

  return (
    <FormContainer
      sx={{ px: 5, pb: 6 }}
      onSubmit={handleSubmit((values) => submit(values).catch((error: unknown) => showFormError(error, form, showError)))}
    >
      <Box sx={{ pt: 6, pb: reasonNumber === other ? 2 : 6 }}>
        <DeactivationReasonList
          name="reasonNumber"
          value={reasonNumber}
          setValue={(value) => setValue('reasonNumber', value, { shouldValidate: true })}
          listItems={reasons.map(([label, value]) => ({ value, label: t(label) }))}
          error={errors.reasonNumber}
        />
      </Box>
      {reasonNumber === other && (
        <TextInputField
          t={t}
          type="text"
          error={errors.otherReason}
          // Many press Enter to end a line or to close a phone's keyboard. It would submit the form, and the account would be gone.
          onKeyDown={(event) => event.key === 'Enter' && event.preventDefault()}
          {...register('otherReason')}
        />
      )}
      <TextInputField
        t={t}
        multiline
        rows={10}
        titleProps={{
          children: (
            <>
              <Typography variant="h5" component="span">
                {t('opinionTitle')}
              </Typography>{' '}
              <Typography variant="caption">{t('any')}</Typography>
            </>
          ),
        }}
        error={errors.opinion}
        {...register('opinion')}
      />
      <SubmitButton loading={busy} disabled={busy || !isValid}>
        {t('submit')}
      </SubmitButton>
    </FormContainer>
  );
}
