import { useEffect, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { useRouter } from '~/core/router/useRouter';
import { getInputPostOptions, setInputPostOptions } from '~/core/storage/deviceStorage';
import { keepDraft, takeDraft } from '~/core/storage/drafts';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PostStatus, PostType } from '~/data/types/schema.generated';
import { useTwitterIntegration } from '~/features/settings/shared/useTwitterIntegration';
import { usePostUpload } from '../shared/media/usePostUpload';
import { ArtistSubscriptionPlanDocument, CreatePostDocument } from './ConsolePostCreate.generated';
import { createPostInput, type NewPost } from './newPost';

const isPostType = (text = ''): text is PostType => Object.values<string>(PostType).includes(text);

export function useConsolePostCreate() {
  const { user } = useCurrentUser();
  const { resourceType } = useRouter().router.query;
  const { showError } = useMessage();
  const { data, error } = useQuery(ArtistSubscriptionPlanDocument, { onError: showError });
  const upload = usePostUpload();
  const [createPost] = useMutation(CreatePostDocument);
  const { connected, connectTwitter } = useTwitterIntegration();
  const [lastWithTwitter, setLastWithTwitter] = useState(false);
  const draftName = `post ${resourceType}`;

  useEffect(() => {
    getInputPostOptions().then(({ withTwitter }) => setLastWithTwitter(withTwitter));
  }, []);

  return {
    state: {
      resourceType: isPostType(resourceType) ? resourceType : undefined,
      plans: data?.artist?.subscription?.plans ?? [],
      failed: !!error && !data,
      upload,
      isConnectedTwitter: connected,
      lastWithTwitter,
    },
    actions: {
      keepDraft: (form: NewPost) => keepDraft(draftName, user?.uid, form),
      takeDraft: () => takeDraft<NewPost>(draftName, user?.uid),
      /** Tells whether the post waits for its moment, which may have passed. */
      async onSubmitPost(form: NewPost, type: PostType, withTwitter: boolean) {
        const answer = await createPost({ variables: { inputs: createPostInput(form, type, withTwitter) } });
        // Kept if the artist left the form while it was being sent.
        takeDraft(draftName, user?.uid);
        // The post is out. That this choice couldn't be stored for the next one must not look like a failure.
        await setInputPostOptions({ withTwitter }).catch((error: unknown) => captureError(error, 'consolePostCreate'));
        return answer.data.createPost?.status === PostStatus.Scheduled;
      },
      /** Leaves the page for Twitter; what was typed is there again afterwards. Resolves only if the page wasn't left for good. */
      async onConnectTwitter(form: NewPost) {
        keepDraft(draftName, user?.uid, form);
        await connectTwitter();
        takeDraft(draftName, user?.uid);
      },
    },
  };
}
