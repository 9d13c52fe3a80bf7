import { useMemo } from 'react';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PostStatus } from '~/data/types/schema.generated';
import { ConsolePostEditDocument, UpdatePostDocument } from './ConsolePostEdit.generated';
import { type PostEdit, toPostEdit, updatePostInput } from './postEdit';

export function useConsolePostEdit() {
  const { router, routerPages } = useRouter();
  const { postId = '' } = router.query;
  const { isOnScreen } = useOnScreen();
  const { data, loading, error } = useQuery(ConsolePostEditDocument, { variables: { postId } });
  const [update] = useMutation(UpdatePostDocument);
  const post = data?.post;
  const plans = data?.artist?.subscription?.plans ?? [];
  const stored = useMemo(() => data?.post && toPostEdit(data.post, data.artist?.subscription?.plans ?? []), [data]);
  const missing = error ? ('failed' as const) : ('notFound' as const);

  return {
    state: {
      // No form before the post is there: with the defaults it would open a members' post to everybody.
      stored,
      plans,
      isScheduled: post?.status === PostStatus.Scheduled,
      failure: stored || loading ? undefined : missing,
    },
    actions: {
      onPostEdit: (form: PostEdit) =>
        update({ variables: { postId, inputs: updatePostInput(form, post?.status === PostStatus.Scheduled) } }),
      onLeave({ publishedAt }: PostEdit) {
        if (!isOnScreen()) return;
        if (publishedAt) router.replace(routerPages.ConsoleUnpublishedPosts);
        else router.push(routerPages.ConsolePost);
      },
    },
  };
}
