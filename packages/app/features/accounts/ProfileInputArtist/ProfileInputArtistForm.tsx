/*
 * Collects an image and the names that the sign-up hasn't got yet. The hook's flags decide which
 * fields appear, and a hidden field still takes part in the submitted values with its empty
 * default. Picking an image uploads it at once and puts only its path into the form; the profile
 * itself is saved on submit.
 */
import { AvatarUploadField, TextInputField } from 'morvel-ui';
import { SubmitButton } from '~/core/forms/SubmitButton';
import { showFormError } from '~/core/forms/showFormError';
import { translateLabel } from '~/core/forms/translateLabel';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import type { ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { artistRules } from '../shared/artistRules';
import { InvitationCodeTitle } from '../shared/InvitationCodeTitle';
import type { ArtistProfile, useProfileInputArtist } from './useProfileInputArtist';

/**
 * Skipping belongs to the page header, so the form doesn't receive it.
 */
type Props = Omit<ViewProps<typeof useProfileInputArtist>, 'onSkip'>;

export function ProfileInputArtistForm({ state, onSubmit, onClickAvatar }: Props) {
  const { t } = useTranslator('profileInputArtist');
  const { showError } = useMessage();
  const form = useSchemaForm<ArtistProfile>({
    schema: (joi) => {
      // The shared rules are loosened below for the two names: a hidden field submits '', which
      // must pass. With a stored name of 'Aki', say, the field is hidden, the form sends '' and
      // the hook saves 'Aki'.
      const { displayName, accountId, invitationCode } = artistRules(joi);
      // Null is allowed because ArtistProfile permits it; the hook turns it into '' before saving.
      return {
        avatarPath: joi.string().allow('', null).optional().label(translateLabel('profileInputArtist.avatarPathTitle')),
        displayName: displayName.allow('').optional().label(translateLabel('profileInputArtist.displayName')),
        accountId: accountId.allow('').optional().label(translateLabel('profileInputArtist.accountId')),
        invitationCode: invitationCode.label(translateLabel('profileInputArtist.invitationCode')),
      };
    },
    defaultValues: { avatarPath: '', displayName: '', accountId: '', invitationCode: '' },
  });
  // Taken from the form because the avatar's path is set by code, not typed.
  const { register, handleSubmit, formState, setValue } = form;
  const { errors } = formState;
  // A running submit shows as loading, while a running upload disables the button, so the form
  // isn't sent before the new path is in it.
  const [submit, busy] = useAsyncAction(onSubmit);

  async function chooseImage() {
    // Gives nothing usable when no image results; the path chosen earlier then stays in the form.
    const image = await onClickAvatar();
    // Values set by code aren't validated unless asked, so this also refreshes the field's error.
    if (image) setValue('avatarPath', image.tmpPath, { shouldValidate: true });
    // Handed back to AvatarUploadField, which called this as its onClick.
    return image;
  }

  return (
    <FormContainer
      onSubmit={handleSubmit((values) => submit(values).catch((error: unknown) => showFormError(error, form, showError)))}
    >
      <AvatarUploadField
        t={t}
        sx={{ py: 6 }}
        avatarProps={{ sx: { width: 146, height: 146 } }}
        titleProps={{ color: 'primary.main', sx: { pt: 3 } }}
        error={errors.avatarPath}
        {...register('avatarPath')}
        onClick={chooseImage}
        isSending={state.isSending}
      />
      {!state.hiddenDisplayName && (
        <TextInputField t={t} type="text" autoComplete="nickname" error={errors.displayName} {...register('displayName')} />
      )}
      {!state.hiddenAccountId && (
        <TextInputField
          t={t}
          type="text"
          autoComplete="off"
          inputProps={{ autoCapitalize: 'none' }}
          error={errors.accountId}
          {...register('accountId')}
        />
      )}
      {!state.hiddenInviteCode && (
        <TextInputField
          t={t}
          type="text"
          inputProps={{ inputMode: 'numeric' }}
          titleProps={{ children: <InvitationCodeTitle title={t('invitationCode')} note={t('invitationCodeNote')} /> }}
          error={errors.invitationCode}
          {...register('invitationCode')}
        />
      )}
      <SubmitButton loading={busy} disabled={state.isSending}>
        {t('submit')}
      </SubmitButton>
    </FormContainer>
  );
}
