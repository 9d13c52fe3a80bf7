import { useEffect, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { captureError } from '~/core/reports/captureError';
import { useRouter } from '~/core/router/useRouter';
import {
  getInputPost,
  getInputPostOptions,
  removeInputPost,
  setInputPost,
  setInputPostOptions,
} from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { PostStatus, PostType } from '~/data/types/schema.generated';
import { useTwitterIntegration } from '~/features/settings/shared/useTwitterIntegration';
import { ConsolePostDocument } from '../shared/ConsolePost.generated';
import { usePostUpload } from '../shared/media/usePostUpload';
import { allStatuses } from '../shared/useConsolePosts';
import { ArtistSubscriptionPlanDocument, CreatePostDocument } from './ConsolePostCreate.generated';
import { createPostInput, emptyPost, type NewPost } from './newPost';

const isPostType = (text = ''): text is PostType => Object.values<string>(PostType).includes(text);

export function useConsolePostCreate() {
  const { user } = useCurrentUser();
  const { resourceType = '' } = useRouter().router.query;
  const { showError } = useMessage();
  const { data, error } = useQuery(ArtistSubscriptionPlanDocument, { onError: showError });
  const upload = usePostUpload();
  const [createPost] = useMutation(CreatePostDocument);
  const { connected, connectTwitter } = useTwitterIntegration();
  const [lastWithTwitter, setLastWithTwitter] = useState(false);
  const [draft, setDraft] = useState<NewPost>();

  useEffect(() => {
    getInputPostOptions().then(({ withTwitter }) => setLastWithTwitter(withTwitter));
  }, []);
  useEffect(() => void getInputPost(resourceType, emptyPost).then(setDraft), [resourceType]);

  return {
    state: {
      resourceType: isPostType(resourceType) ? resourceType : undefined,
      /** What was typed on an earlier visit; undefined until it has been read. */
      draft,
      plans: data?.artist?.subscription?.plans ?? [],
      failed: !!error && !data,
      upload,
      isConnectedTwitter: connected,
      lastWithTwitter,
    },
    actions: {
      saveDraft: (form: NewPost) => void setInputPost(resourceType, form),
      /** Resolves to whether the post is scheduled: its time may have passed, and then it is already published. */
      async onSubmitPost(form: NewPost, type: PostType, withTwitter: boolean) {
        const variables = { inputs: createPostInput(form, type, withTwitter) };
        // Keeps the idempotency key over a reload, as the draft is kept: another tap must not write a second post.
        const affectedQuery = { query: ConsolePostDocument, variables: { artistId: user?.uid ?? '', status: allStatuses } };
        const answer = await createPost({ variables, affectedQuery });
        await removeInputPost(resourceType);
        // The post has been created: if this choice can't be stored for the next one, that must not look like a failure.
        await setInputPostOptions({ withTwitter }).catch((error: unknown) => captureError(error, 'consolePostCreate'));
        return answer.data.createPost?.status === PostStatus.Scheduled;
      },
      onConnectTwitter: connectTwitter,
    },
  };
}
