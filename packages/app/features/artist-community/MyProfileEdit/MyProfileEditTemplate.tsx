/*
 * Frames the profile form as a modal page and puts its submit button into the header. The upload
 * state and the user from the hook decide whether the button can be pressed; on a failure it isn't
 * there at all.
 */
import { Button } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { formId, MyProfileEditForm } from './MyProfileEditForm';
import { useMyProfileEdit } from './useMyProfileEdit';

export function MyProfileEditTemplate({ state, ...actions }: ViewProps<typeof useMyProfileEdit>) {
  const { t } = useTranslator('myProfileEdit');
  // It lies outside the form element, so only the form attribute with the shared id makes it
  // submit. It waits for a picture still being sent, whose path the form doesn't have yet.
  const submit = (
    <Button
      type="submit"
      form={formId}
      size="small"
      loading={state.userProfileUpdating}
      disabled={!state.user || state.isSending}
      sx={{ height: 28 }}
    >
      {t('submit')}
    </Button>
  );
  return (
    <PageFrame
      page="MyProfileEdit"
      margin
      failure={state.failure}
      header={{ type: 'modal', title: t('title'), right: !state.failure && submit }}
    >
      <MyProfileEditForm user={state.user} {...actions} />
    </PageFrame>
  );
}

export const MyProfileEditContainer = createContainer(useMyProfileEdit, MyProfileEditTemplate);
