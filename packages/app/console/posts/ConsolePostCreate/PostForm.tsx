/*
 * Lets the artist fill in a new post and submits it. The stored draft provides the initial values,
 * `newPostRules` checks them for the post's type, and `save` hands them to `onSubmitPost`, then
 * shows a message and goes to the post list. If the form is left without having been sent, its
 * values are stored as the draft again.
 */
import Stack from '@mui/material/Stack';
import { Button } from 'morvel-ui';
import { useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { asUserInput } from '~/core/forms/asUserInput';
import { useSaveForm } from '~/core/forms/useSaveForm';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import type { PostType } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleForm } from '../../shell/ConsoleForm';
import { usePersistOnLeave } from '../../shell/usePersistOnLeave';
import { PostAudienceSelect } from '../shared/PostAudienceSelect';
import { PostContentField } from '../shared/PostContentField';
import { PostScheduleRow } from '../shared/schedule/PostScheduleRow';
import { type NewPost, newPostRules } from './newPost';
import { PostMediaSection } from './PostMediaSection';
import { PostTwitterSwitch } from './PostTwitterSwitch';
import type { useConsolePostCreate } from './useConsolePostCreate';

/**
 * Needs both flags. Without them the switch isn't rendered, and `save` doesn't ask for a Twitter
 * post even if the draft says so.
 */
const hasTwitter = EnvironmentConfig.web && tenantSwitches.socialAccounts;

interface PostFormProps extends ViewProps<typeof useConsolePostCreate> {
  type: PostType;
  draft: NewPost;
}

export function PostForm({ type, draft, state, ...actions }: PostFormProps) {
  const { t } = useTranslator('consolePostCreate');
  const { showMessage } = useMessage();
  const { router, routerPages } = useRouter();
  const { isStillActive } = useActiveScreen();
  const { plans, failed, upload, isConnectedTwitter, lastWithTwitter } = state;
  // A ref, not state: the callback for leaving the page must read the current value when it runs,
  // and a change needs no new render.
  const isSent = useRef(false);
  const { form, saving, submit } = useSaveForm<NewPost>({
    schema: newPostRules(type),
    defaultValues: draft,
    async save(values) {
      // Undefined means that the switch hasn't been touched, so the last post's choice applies.
      // The `useWatch` below has the same default, which keeps the switch in step with what is
      // sent.
      const { withTwitter = lastWithTwitter } = values;
      const isScheduled = await actions.onSubmitPost(values, type, hasTwitter && isConnectedTwitter && withTwitter);
      // Set only after success. By then `onSubmitPost` has removed the stored draft, and saving on
      // leave would bring the sent post back as a new draft. If the submission fails, this stays
      // false and the input is kept.
      isSent.current = true;
      // A button that calls the router, not a link: messages are rendered outside the pages, where links don't reach the router.
      const scheduledPostsButton = (
        <Button
          size="small"
          variant="text"
          onClick={() => router.push(routerPages.ConsoleUnpublishedPosts)}
          sx={{ color: 'white' }}
        >
          {t('display')}
        </Button>
      );
      if (isScheduled) showMessage(t('completePostReserve'), 'success', scheduledPostsButton);
      else showMessage(t('completePost'), 'success');
      // The request may outlast the visit: an artist who has already moved on gets the message but
      // isn't pulled to the list.
      if (isStillActive()) router.push(routerPages.ConsolePost);
    },
    crashTag: 'consolePostCreate',
  });
  // The values are read when the callback runs, so the draft holds the latest input, valid or not.
  usePersistOnLeave(() => isSent.current || actions.saveDraft(form.getValues()));
  const { errors } = form.formState;
  const {
    membershipAccessPermission,
    publishedAt,
    withTwitter = lastWithTwitter,
  } = useWatch({ control: form.control }) as NewPost;

  // The submit button's label compares `publishedAt` with the clock at render time: only a later
  // moment is labelled as scheduling, null or a past one as posting. The button is disabled during
  // an upload, whose file would otherwise be missing from the post.
  return (
    <ConsoleForm onSubmit={submit}>
      <Stack spacing={6} sx={{ py: 6 }}>
        <PostMediaSection type={type} form={form} upload={upload} />
        <PostContentField {...form.register('content')} t={t} error={errors.content} />
        <PostScheduleRow
          value={publishedAt}
          onChange={(moment) => form.setValue('publishedAt', moment, asUserInput)}
          isRemovable
          error={errors.publishedAt}
        />
        {hasTwitter && (
          <PostTwitterSwitch
            isConnected={isConnectedTwitter}
            value={withTwitter}
            onChange={(chosen) => form.setValue('withTwitter', chosen, asUserInput)}
            isSending={upload.isSending}
            onConnect={actions.onConnectTwitter}
          />
        )}
        <PostAudienceSelect
          value={membershipAccessPermission}
          onChange={(audience) => form.setValue('membershipAccessPermission', audience, asUserInput)}
          plans={plans}
          error={errors.membershipAccessPermission}
        />
        {failed && <RetryPrompt />}
        <Button type="submit" size="large" fullWidth loading={saving} disabled={upload.isSending}>
          {t(publishedAt && publishedAt > Date.now() ? 'toReserve' : 'toPost')}
        </Button>
      </Stack>
    </ConsoleForm>
  );
}
