/*
 * Draws the inputs of the profile form, while the form's state and the saving belong to the
 * parent. A chosen avatar is uploaded at once, but just its temporary path enters the form, so the
 * profile itself changes when the form is submitted.
 */
import Box from '@mui/material/Box';
import { AvatarUploadField, TextInputField } from 'morvel-ui';
import type { FormEventHandler } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { FormContainer } from '~/core/frame/FormContainer';
import type { ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import type { MyProfileEditValues } from './myProfileEditSchema';
import type { useMyProfileEdit } from './useMyProfileEdit';

interface MyProfileEditFormProps extends Pick<ViewProps<typeof useMyProfileEdit>, 'onClickAvatar'> {
  /** The form's id, for the submit button in the page's header. */
  id: string;
  form: UseFormReturn<MyProfileEditValues>;
  /** True until the profile has loaded: if that fails, the form is removed, with all that was typed. */
  disabled: boolean;
  avatarUrl: string | null | undefined;
  isSending: boolean;
  onSubmit: FormEventHandler;
}

export function MyProfileEditForm(props: MyProfileEditFormProps) {
  const { id, form, disabled, avatarUrl, isSending, onClickAvatar, onSubmit } = props;
  const { t } = useTranslator('myProfileEdit');
  const { register, formState, setValue } = form;

  // Without an image, the path stays as it was. A value set by code isn't marked as changed or
  // validated by default, unlike a typed one, which is why setValue gets options.
  async function chooseAvatar() {
    const image = await onClickAvatar();
    if (image) setValue('avatarPath', image.tmpPath, asUserInput);
    return image;
  }

  // Ties an input to the form by its name, which must be a key of the values, and passes on that
  // field's error.
  const field = (name: keyof MyProfileEditValues) => ({ t, error: formState.errors[name], ...register(name) });

  // A disabled fieldset disables the controls inside it. The submit button lies outside and needs
  // its own check.
  return (
    <FormContainer id={id} onSubmit={onSubmit}>
      <Box component="fieldset" disabled={disabled} sx={{ m: 0, p: 0, border: 0, minWidth: 0 }}>
        <AvatarUploadField
          {...field('avatarPath')}
          sx={{ py: 5 }}
          avatarProps={{ src: avatarUrl || undefined }}
          titleProps={{ color: 'primary.main', sx: { pt: 2 } }}
          onClick={chooseAvatar}
          isSending={isSending}
        />
        <TextInputField {...field('displayName')} autoComplete="nickname" />
        <TextInputField {...field('accountId')} autoComplete="off" inputProps={{ autoCapitalize: 'none' }} />
        <TextInputField {...field('introduction')} multiline rows={5} />
      </Box>
    </FormContainer>
  );
}
