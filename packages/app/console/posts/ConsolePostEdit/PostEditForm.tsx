/*
 * Renders the form for a stored post's text, audience and, where there is one, publishing time.
 * Submitting goes through useSaveForm, which is given postEditRules and the record, to the save
 * function below; that passes the form's values and the latest stored post to onPostEdit. The
 * message and onLeave come after the awaited update, so a rejected one reaches neither and the
 * artist stays on the form.
 */
import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useWatch } from 'react-hook-form';
import { asUserInput } from '~/core/forms/asUserInput';
import { useSaveForm } from '~/core/forms/useSaveForm';
import type { StoredRecord } from '~/core/forms/useStoredRecord';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { AudiencePlan } from '../shared/audience';
import { PostAudienceSelect } from '../shared/PostAudienceSelect';
import { PostContentField } from '../shared/PostContentField';
import { PostScheduleRow } from '../shared/schedule/PostScheduleRow';
import { isScheduled, type PostEdit, postEditRules } from './postEdit';

interface PostEditFormProps {
  record: StoredRecord<PostEdit>;
  plans: readonly AudiencePlan[];
  onPostEdit: (form: PostEdit, latest: PostEdit) => Promise<boolean>;
  onLeave: (isUnpublished: boolean) => void;
}

export function PostEditForm({ record, plans, onPostEdit, onLeave }: PostEditFormProps) {
  const { t } = useTranslator('consolePostEdit');
  const { showMessage } = useMessage();
  const { form, saving, submit } = useSaveForm<PostEdit>({
    schema: postEditRules,
    record,
    async save(values, latest) {
      // True while the post is still waiting to be published; onLeave picks the next screen by it.
      const isUnpublished = await onPostEdit(values, latest);
      showMessage(t('completeEdit'), 'success');
      onLeave(isUnpublished);
    },
    crashTag: 'ConsolePostEdit',
  });
  const { errors } = form.formState;
  // These two fields aren't registered inputs: they are shown by value and changed with setValue,
  // so they have to be watched for a change to render again.
  const [audience, publishedAt] = useWatch({ control: form.control, name: ['membershipAccessPermission', 'publishedAt'] });
  // A removed time is null and counts as 0, which is always past, so clearing the time of a
  // scheduled post means publishing it on submit, and the button says toPost. With a time an hour
  // ahead it says reserve, and for a published post without a time submit.
  const publishesNow = isScheduled(record.stored) && (publishedAt ?? 0) <= Date.now();

  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={6} sx={{ py: 6 }}>
        <PostContentField {...form.register('content')} t={t} error={errors.content} />
        {/* Also if it was published meanwhile: the server then refuses a changed time, and the artist has to remove it. */}
        {(isScheduled(record.stored) || publishedAt) && (
          <PostScheduleRow
            value={publishedAt}
            onChange={(moment) => form.setValue('publishedAt', moment, asUserInput)}
            error={errors.publishedAt}
          />
        )}
        <PostAudienceSelect
          value={audience}
          onChange={(chosen) => form.setValue('membershipAccessPermission', chosen, asUserInput)}
          plans={plans}
          error={errors.membershipAccessPermission}
        />
        <Button type="submit" size="large" loading={saving} sx={{ alignSelf: 'center', width: 244 }}>
          {publishesNow ? t('toPost', { ns: 'consolePostCreate' }) : t(publishedAt ? 'reserve' : 'submit')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
