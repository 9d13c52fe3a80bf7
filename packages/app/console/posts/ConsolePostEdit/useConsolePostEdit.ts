import { useMemo } from 'react';
import { whyMissing } from '~/core/frame/whyMissing';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PostStatus } from '~/data/types/schema.generated';
import { ConsolePostEditDocument } from './ConsolePostEdit.generated';
import { type PostEdit, toPostEdit, updatePostInput } from './postEdit';
import { UpdatePostDocument } from '../shared/UpdatePost.generated';

export function useConsolePostEdit() {
  const { router, routerPages } = useRouter();
  const { postId = '' } = router.query;
  const { isOnScreen } = useOnScreen();
  const answer = useQuery(ConsolePostEditDocument, { variables: { postId } });
  const { data } = answer;
  const [update] = useMutation(UpdatePostDocument);
  const post = data?.post;
  const plans = data?.artist?.subscription?.plans ?? [];
  const stored = useMemo(() => data?.post && toPostEdit(data.post, data.artist?.subscription?.plans ?? []), [data]);

  return {
    state: {
      // The form waits for the stored post: filled with the defaults, it would open a members' post to everybody.
      stored,
      plans,
      isScheduled: post?.status === PostStatus.Scheduled,
      failure: whyMissing(answer, stored),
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
