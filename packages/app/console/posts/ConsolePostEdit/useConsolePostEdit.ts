/*
 * Loads the post named in the route and gives the edit screen its record, the plans and two
 * actions. The form calls onPostEdit first and hands its result to onLeave, which chooses the
 * screen to go to.
 */
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { PostStatus } from '~/data/types/schema.generated';
import { UpdatePostDocument } from '../shared/UpdatePost.generated';
import { ConsolePostEditDocument } from './ConsolePostEdit.generated';
import { type PostEdit, toPostEdit, updatePostInput } from './postEdit';

export function useConsolePostEdit() {
  const { router, routerPages } = useRouter();
  const { postId = '' } = router.query;
  const { isStillActive } = useActiveScreen();
  // The form waits for the stored post: filled with the defaults, it would open a members' post to everybody.
  const { data, record, failure } = useStoredRecord(
    ConsolePostEditDocument,
    { postId },
    ({ post, artist }) => post && toPostEdit(post, artist?.subscription?.plans ?? []),
  );
  const [update] = useMutation(UpdatePostDocument);

  return {
    state: { record, plans: data?.artist?.subscription?.plans ?? [], failure },
    actions: {
      /** Resolves to whether the post is still scheduled. */
      async onPostEdit(form: PostEdit, latest: PostEdit) {
        const { data } = await update({ variables: { postId, inputs: updatePostInput(form, latest) } });
        // Judged by the status in the server's answer, not by the time in the form. Without an
        // updatePost it is false, as for a published post.
        return data.updatePost?.status === PostStatus.Scheduled;
      },
      onLeave(isUnpublished: boolean) {
        // The update may finish after the artist has gone elsewhere; navigating then would pull
        // them off the screen they chose.
        if (!isStillActive()) return;
        if (isUnpublished) router.returnTo(routerPages.ConsoleUnpublishedPosts);
        else router.push(routerPages.ConsolePost);
      },
    },
  };
}
