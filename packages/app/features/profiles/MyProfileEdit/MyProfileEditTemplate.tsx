/*
 * Connects the loaded profile, the form and the save. The form starts from blank values and gets
 * the stored ones through record; until then, both the fields and the submit button are disabled.
 */
import { Button } from 'morvel-ui';
import { useSaveForm } from '~/core/forms/useSaveForm';
import { PageFrame } from '~/core/frame/PageFrame';
import { useMessage } from '~/core/messages/useMessage';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { MyProfileEditForm } from './MyProfileEditForm';
import { type MyProfileEditValues, myProfileEditSchema, toMyProfile } from './myProfileEditSchema';
import { useMyProfileEdit } from './useMyProfileEdit';

/**
 * Links the header's button to the form, as it stands outside the form element.
 */
const formId = 'my-profile-edit-form';

export function MyProfileEditTemplate({ state, onSubmitMyProfile, onClickAvatar }: ViewProps<typeof useMyProfileEdit>) {
  const { t } = useTranslator('myProfileEdit');
  const { showMessage } = useMessage();
  const { record, avatarUrl, isSending, failure } = state;
  const { form, saving, submit } = useSaveForm<MyProfileEditValues>({
    schema: myProfileEditSchema,
    defaultValues: toMyProfile(),
    record,
    staysOpen: true,
    // The message waits for the update and the reload of the user; if either fails, it isn't
    // shown.
    async save(values) {
      await onSubmitMyProfile(values);
      showMessage(t('submitSuccess'));
    },
  });
  // Also blocked during an avatar upload, because a save at that point would go without the new
  // path.
  const button = (
    <Button type="submit" form={formId} size="small" loading={saving} disabled={!record || isSending} sx={{ height: 28 }}>
      {t('submit')}
    </Button>
  );
  return (
    <PageFrame
      page="MyProfileEdit"
      margin
      failure={failure}
      header={{ type: 'modal', title: t('title'), right: !failure && button }}
    >
      <MyProfileEditForm
        id={formId}
        form={form}
        disabled={!record}
        avatarUrl={avatarUrl}
        isSending={isSending}
        onClickAvatar={onClickAvatar}
        onSubmit={submit}
      />
    </PageFrame>
  );
}

export const MyProfileEditContainer = createContainer(useMyProfileEdit, MyProfileEditTemplate);
