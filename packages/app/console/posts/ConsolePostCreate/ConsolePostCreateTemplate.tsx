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
  const toScheduled = (
    <Button
      variant="text"
      href={routerPages.ConsoleUnpublishedPosts}
      // A file that is still being sent would be missing afterwards.
      disabled={upload.isSending}
      // Many take it for "Done".
      onClick={() => readForm.current && props.keepDraft(readForm.current())}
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
      header={{ title: t('title'), right: toScheduled, defaultBackPage: routerPages.ConsolePost }}
    >
      {/* Another type of post starts with an empty form. */}
      {resourceType && <PostForm key={resourceType} ref={readForm} type={resourceType} {...props} />}
    </ConsoleScreenLayout>
  );
}

export const ConsolePostCreateContainer = createContainer(useConsolePostCreate, ConsolePostCreateTemplate);
