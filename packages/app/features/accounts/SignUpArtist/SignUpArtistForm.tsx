/*
 * Collects an artist's account data, including an invitation code that may come from the URL. Two
 * sources fill the form after mounting: input saved on the device by an earlier submit, and the
 * `code` prop. Valid values go to onSubmit, and a rejection comes back to be shown by this form.
 */
import { TextInputField } from 'morvel-ui';
import { useEffect, useEffectEvent } from 'react';
import { newPassword } from '~/core/forms/passwords';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { showFormError } from '~/core/forms/showFormError';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { validationPatterns } from '~/core/forms/validationPatterns';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import { getInputSignUpArtist, type SignUpArtistInput } from '~/core/storage/deviceStorage';
import { useTranslator } from '~/locales/useTranslator';
import { artistRules } from '../shared/artistRules';
import { EmailInputField } from '../shared/EmailInputField';
import { InvitationCodeTitle } from '../shared/InvitationCodeTitle';
import { PasswordInputField } from '../shared/PasswordInputField';

interface SignUpArtistFormProps {
  /** An invitation code from the URL. */
  code?: string;
  /**
   * Reject to report a failure: the form catches it and passes it to showFormError.
   * useSignUpArtist relies on this when it throws authError for an address or account ID that is
   * taken.
   */
  onSubmit: (values: SignUpArtistInput) => Promise<void>;
}

/**
 * The empty default keeps invitationCode a string when the URL has no code.
 */
export function SignUpArtistForm({ code = '', onSubmit }: SignUpArtistFormProps) {
  const { t } = useTranslator('signUpArtist');
  const { t: tSignUp } = useTranslator('signUp');
  const { showError } = useMessage();
  const form = useSchemaForm<SignUpArtistInput>({
    schema: (joi) => {
      // Only these three rules are shared through artistRules; the e-mail and password rules are
      // set up below as in the fan's form.
      const { displayName, accountId, invitationCode } = artistRules(joi);
      return {
        displayName: displayName.label(translateLabel('signUpArtist.displayName')),
        accountId: accountId.label(translateLabel('signUpArtist.accountId')),
        email: joi.string().pattern(validationPatterns.email).label(translateLabel('signUpArtist.email')),
        password: newPassword(joi).label(translateLabel('signUpArtist.password')),
        invitationCode: invitationCode.label(translateLabel('signUpArtist.invitationCode')),
      };
    },
    defaultValues: { displayName: '', accountId: '', email: '', password: '', invitationCode: code },
  });
  const { register, handleSubmit, formState, setValue, reset } = form;
  const { errors } = formState;
  const [submit, busy] = useAsyncAction(onSubmit);

  // Restores what was typed when the artist comes back from the next step to correct it.
  const restore = useEffectEvent((typed: Awaited<ReturnType<typeof getInputSignUpArtist>>) => {
    // A non-empty password serves as the sign that input was saved; without one the form is left
    // alone. `||` rather than `??` lets an empty saved code give way to the one from the URL:
    // saved '' with code '123' gives '123', while saved '456' stays '456'.
    if (typed.password) reset({ ...typed, invitationCode: typed.invitationCode || code });
  });
  // Reads the storage once per mount. `restore` is an effect event, so it sees the current `code`
  // when the promise settles and does not belong in the dependency list.
  useEffect(() => void getInputSignUpArtist().then(restore), []);

  // Default values are taken at the first render, so a code that arrives or changes later has to
  // be copied in. On mount this runs before the stored input has been read, so a saved code still
  // replaces it; a later change of `code` overwrites the field.
  useEffect(() => {
    if (code) setValue('invitationCode', code);
  }, [code, setValue]);

  // The catch sits inside the submit handler because showFormError needs `form` as well as the
  // error; showError is handed over with them.
  return (
    <FormContainer
      sx={{ px: 5, pb: 6 }}
      onSubmit={handleSubmit((values) => submit(values).catch((error: unknown) => showFormError(error, form, showError)))}
    >
      <TextInputField t={t} type="text" autoComplete="nickname" error={errors.displayName} {...register('displayName')} />
      <TextInputField
        t={t}
        type="text"
        autoComplete="off"
        inputProps={{ autoCapitalize: 'none' }}
        error={errors.accountId}
        {...register('accountId')}
      />
      <EmailInputField t={t} error={errors.email} {...register('email')} />
      <PasswordInputField t={t} autoComplete="new-password" error={errors.password} {...register('password')} />
      <TextInputField
        t={t}
        type="text"
        autoComplete="off"
        inputProps={{ inputMode: 'numeric' }}
        titleProps={{ children: <InvitationCodeTitle title={t('invitationCode')} note={t('invitationCodeNote')} /> }}
        error={errors.invitationCode}
        {...register('invitationCode')}
      />
      <SubmitButton loading={busy}>{tSignUp('submit')}</SubmitButton>
    </FormContainer>
  );
}
