import { Button } from 'morvel-ui';
import { useRef } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import type { NewPost } from './newPost';
import { PostForm } from './PostForm';
import { useConsolePostCreate } from './useConsolePostCreate';

export function ConsolePostCreateTemplate(props: ViewProps<typeof useConsolePostCreate>) {
  const { t } = useTranslator('consolePostCreate');
  const { routerPages } = useRouter();
  const { resourceType, upload } = props.state;
  const readForm = useRef<() => NewPost>(null);
  const scheduledPostsButton = (
    <Button
      variant="text"
      href={routerPages.ConsoleUnpublishedPosts}
      // A file that is still being uploaded would be missing from the draft.
      disabled={upload.isSending}
      // Saves a draft, since many artists take this link for "Done".
      onClick={() => readForm.current && props.saveDraft(readForm.current())}
      sx={{ minWidth: 0, px: 0, color: 'white' }}
    >
      {t('unposted')}
    </Button>
  );
  return (
    <ConsoleScreenLayout
      page="ConsolePostCreate"
      margin
      failure={resourceType ? undefined : 'notFound'}
      header={{ title: t('title'), right: scheduledPostsButton, defaultBackPage: routerPages.ConsolePost }}
    >
      {/* The key gives each type of post a form of its own. */}
      {resourceType && <PostForm key={resourceType} ref={readForm} type={resourceType} {...props} />}
    </ConsoleScreenLayout>
  );
}

export const ConsolePostCreateContainer = createContainer(useConsolePostCreate, ConsolePostCreateTemplate);
