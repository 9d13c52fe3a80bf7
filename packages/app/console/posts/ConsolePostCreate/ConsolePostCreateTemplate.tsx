/*
 * Shows the screen for writing a new post. The hook supplies the post type from the URL, the
 * stored draft and the upload, and the view derives one of three outcomes from them: an unknown
 * type gives the not-found failure, a draft that is still being read leaves the page without a
 * form, and otherwise the form is shown.
 */
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { PostForm } from './PostForm';
import { useConsolePostCreate } from './useConsolePostCreate';

export function ConsolePostCreateTemplate(props: ViewProps<typeof useConsolePostCreate>) {
  const { t } = useTranslator('consolePostCreate');
  const { routerPages } = useRouter();
  const { resourceType, draft, upload } = props.state;
  const scheduledPostsButton = (
    <Button
      variant="text"
      href={routerPages.ConsoleUnpublishedPosts}
      // A file that is still being uploaded would be missing from the draft.
      disabled={upload.isSending}
      sx={{ minWidth: 0, px: 0, color: 'white' }}
    >
      {t('unposted')}
    </Button>
  );
  // The form is mounted only once the draft has been read, because `PostForm` uses it for the
  // default values, which have to be there at its first render.
  return (
    <ConsoleScreenLayout
      page="ConsolePostCreate"
      margin
      failure={resourceType ? undefined : 'notFound'}
      header={{ title: t('title'), right: scheduledPostsButton, defaultBackPage: routerPages.ConsolePost }}
    >
      {resourceType && draft && <PostForm draft={draft} type={resourceType} {...props} />}
    </ConsoleScreenLayout>
  );
}

export const ConsolePostCreateContainer = createContainer(useConsolePostCreate, ConsolePostCreateTemplate);
