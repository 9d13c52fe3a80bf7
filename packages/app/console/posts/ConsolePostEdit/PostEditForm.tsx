import Stack from '@mui/material/Stack';
import { useWatch } from 'react-hook-form';
import { Button } from 'morvel-ui';
import { asTyped } from '~/core/forms/asTyped';
import { useMessage } from '~/core/messages/useMessage';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { useSaveForm } from '../../shell/useSaveForm';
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
  const { showMessage } = useMessage();
  const { form, saving, submit } = useSaveForm<PostEdit>({
    schema: postEditRules,
    stored,
    async save(values) {
      await onPostEdit(values);
      showMessage(t('completeEdit'), 'success');
      onLeave(values);
    },
    crashTag: 'ConsolePostEdit',
  });
  const { errors } = form.formState;
  const [audience, publishedAt] = useWatch({ control: form.control, name: ['membershipAccessPermission', 'publishedAt'] });

  return (
    <ConsoleForm onSubmit={submit}>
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
