import Stack from '@mui/material/Stack';
import { useWatch } from 'react-hook-form';
import { Button } from 'morvel-ui';
import { captureError } from '~/core/device/captureError';
import { applyServerErrors } from '~/core/forms/applyServerErrors';
import { asTyped } from '~/core/forms/asTyped';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSchemaForm } from '~/core/forms/useSchemaForm';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import type { AudiencePlan } from '../shared/audience';
import { PostAudienceSelect } from '../shared/PostAudienceSelect';
import { PostContentField } from '../shared/PostContentField';
import { PostScheduleRow } from '../shared/schedule/PostScheduleRow';
import { type PostEdit, postEditRules } from './postEdit';

interface PostEditFormProps {
  stored: PostEdit;
  plans: readonly AudiencePlan[];
  isScheduled: boolean;
  onPostEdit: (form: PostEdit) => Promise<unknown>;
  onLeave: (form: PostEdit) => void;
}

export function PostEditForm({ stored, plans, isScheduled, onPostEdit, onLeave }: PostEditFormProps) {
  const { t } = useTranslator('consolePostEdit');
  const { showError, showMessage } = useMessage();
  const form = useSchemaForm<PostEdit>({
    schema: postEditRules,
    defaultValues: stored,
    values: stored,
    // The server's answer follows the cached one, when the artist may have begun to type.
    resetOptions: { keepDirtyValues: true },
  });
  const { errors } = form.formState;
  const [audience, publishedAt] = useWatch({ control: form.control, name: ['membershipAccessPermission', 'publishedAt'] });

  // Once only: the form stays up until the next screen can be drawn.
  const [save, saving] = useOneAtATime(
    async (values: PostEdit) => {
      await onPostEdit(values);
      showMessage(t('completeEdit'), 'success');
      onLeave(values);
    },
    { once: true },
  );

  function tellFailure(error: unknown) {
    captureError(error, 'ConsolePostEdit');
    applyServerErrors(error, form, showError);
  }

  return (
    <ConsoleForm onSubmit={form.handleSubmit((values) => save(values).catch(tellFailure))}>
      <Stack spacing={6} sx={{ py: 6 }}>
        <PostContentField {...form.register('content')} maxRows={12} t={t} error={errors.content} />
        {isScheduled && (
          <PostScheduleRow
            value={publishedAt}
            onChange={(moment) => form.setValue('publishedAt', moment, asTyped)}
            error={errors.publishedAt}
          />
        )}
        <PostAudienceSelect
          value={audience}
          onChange={(chosen) => form.setValue('membershipAccessPermission', chosen, asTyped)}
          plans={plans}
          error={errors.membershipAccessPermission}
        />
        <Button type="submit" size="large" loading={saving} sx={{ alignSelf: 'center', width: 244 }}>
          {t(publishedAt ? 'reserve' : 'submit')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
