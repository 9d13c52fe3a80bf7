/*
 * Shows the artist's scheduled posts on a console screen whose default way back is ConsolePost.
 * The container joins the hook that supplies the posts to the template, which passes all its props
 * on to ConsolePostList and adds only the text for an empty list.
 */
import Box from '@mui/material/Box';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { ConsolePostList } from '../shared/ConsolePostList';
import { useConsoleUnpublishedPosts } from './useConsoleUnpublishedPosts';

/** The scheduled posts. */
export function ConsoleUnpublishedPostsTemplate(props: ViewProps<typeof useConsoleUnpublishedPosts>) {
  const { t } = useTranslator('consoleUnpublishedPosts');
  const { routerPages } = useRouter();
  return (
    <ConsoleScreenLayout
      page="ConsoleUnpublishedPosts"
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsolePost }}
    >
      <Box sx={{ py: 3 }}>
        <ConsolePostList {...props} emptyMessage={t('emptyPost')} />
      </Box>
    </ConsoleScreenLayout>
  );
}

/**
 * The template's props are typed from this same hook, so the two have to be changed together.
 */
export const ConsoleUnpublishedPostsContainer = createContainer(useConsoleUnpublishedPosts, ConsoleUnpublishedPostsTemplate);
