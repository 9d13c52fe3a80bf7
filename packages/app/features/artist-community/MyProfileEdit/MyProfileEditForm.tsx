/*
 * Keeps the profile fields in a form that follows the loaded user without overwriting what has
 * been edited. A chosen picture is uploaded at once, but only its temporary path enters the form,
 * to be saved with the rest. After a successful save, the fields that still hold what was sent
 * become clean again, while later edits stay unsaved changes.
 */
import Box from '@mui/material/Box';
import { AvatarUploadField, TextInputField } from 'morvel-ui';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { FormContainer } from '~/core/frame/FormContainer';
import { useMessage } from '~/core/messages/useMessage';
import type { ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { type MyProfileEditValues, myProfileEditSchema } from './myProfileEditSchema';
import type { useMyProfileEdit } from './useMyProfileEdit';

/** The button that sends the form stands in the page's header. */
export const formId = 'my-profile-edit-form';

type Presented = ViewProps<typeof useMyProfileEdit>;

interface MyProfileEditFormProps extends Pick<Presented, 'onSubmitMyProfile' | 'onClickAvatar'> {
  /** Null until it is known. */
  user: Presented['state']['user'];
}

export function MyProfileEditForm({ user, onSubmitMyProfile, onClickAvatar }: MyProfileEditFormProps) {
  const { t } = useTranslator('myProfileEdit');
  const { showError, showMessage } = useMessage();
  // As values changes with the user, the form takes over the new answer by itself; no effect has
  // to reset it.
  const form = useSchemaForm<MyProfileEditValues>({
    schema: myProfileEditSchema,
    values: {
      avatarPath: null,
      displayName: user?.displayName ?? '',
      accountId: user?.accountId ?? '',
      introduction: user?.introduction ?? '',
    },
    // A fresh answer may follow the cached one while the fan is typing.
    resetOptions: { keepDirtyValues: true },
  });
  const { register, handleSubmit, formState, setValue, getValues, resetField } = form;
  const { errors } = formState;

  const [save] = useOneAtATime(async (values: MyProfileEditValues) => {
    try {
      await onSubmitMyProfile(values);
    } catch (error) {
      // Returning here skips the resets and the success message, so edited fields remain dirty and
      // can be sent again.
      applyServerErrors(error, form, showError);
      return;
    }
    // If Ann was sent and Anna typed before the reply, the two differ and the field stays dirty.
    // An unchanged Ann becomes the new default, and the field follows later answers again.
    for (const name of ['displayName', 'accountId', 'introduction'] as const) {
      // What was typed meanwhile is still to be saved.
      if (getValues(name) === values[name]) resetField(name, { defaultValue: values[name] });
    }
    // Back to null, so that the next save doesn't send the same picture again. One chosen during
    // the save has another path and stays.
    if (getValues('avatarPath') === values.avatarPath) resetField('avatarPath', { defaultValue: null });
    showMessage(t('submitSuccess'));
  });

  async function choosePicture() {
    const image = await onClickAvatar();
    // Must be marked dirty: a fresh answer comes with avatarPath null and would otherwise wipe the
    // path out.
    if (image) setValue('avatarPath', image.tmpPath, { shouldDirty: true, shouldValidate: true });
    return image;
  }

  // Register comes last, so its name and handlers win over anything set before it.
  const field = (name: keyof MyProfileEditValues) => ({ t, error: errors[name], ...register(name) });

  return (
    <FormContainer id={formId} onSubmit={handleSubmit(save)}>
      {/* What somebody typed before their profile is there would go with a failure to load it. */}
      <Box component="fieldset" disabled={!user} sx={{ m: 0, p: 0, border: 0, minWidth: 0 }}>
        <AvatarUploadField
          {...field('avatarPath')}
          sx={{ py: 5 }}
          avatarProps={{ src: user?.avatar?.smallUri || undefined }}
          titleProps={{ color: 'primary.main', sx: { pt: 2 } }}
          onClick={choosePicture}
        />
        <TextInputField {...field('displayName')} autoComplete="nickname" />
        <TextInputField {...field('accountId')} autoComplete="off" inputProps={{ autoCapitalize: 'none' }} />
        <TextInputField {...field('introduction')} multiline rows={5} />
      </Box>
    </FormContainer>
  );
}
