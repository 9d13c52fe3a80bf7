/*
 * Loads a thread for its edit form and saves what was changed. The answer becomes form values when
 * the author's id matches the current user's; otherwise `stored` stays undefined, and `whyMissing`
 * gets it together with the answer to tell the failure. Saving sends the whole form and then
 * leaves the page.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { whyMissing } from '~/core/frame/whyMissing';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { type ThreadFormValues, threadInput } from '../shared/threadForm/threadFormValues';
import { ThreadEditDocument } from './ArtistThreadEdit.generated';
import { UpdateArtistThreadChannelDocument } from '../shared/threadForm/UpdateArtistThreadChannel.generated';

/**
 * A form needs plain values, so null fields become empty or false. The stored picture goes into
 * `fileUrl`, while `tmpPath` starts empty.
 */
const toForm = ({ name, description, category, isPremium, thumbnail }: ThreadBoxFragment): ThreadFormValues => ({
  name,
  description: description ?? '',
  category: category ?? '',
  isPremium: isPremium ?? false,
  thumbnail: { tmpPath: '', fileUrl: thumbnail?.mediumUri ?? '' },
});

export function useArtistThreadEdit() {
  const { router, routerPages, generatePath } = useRouter();
  // A route that names no artist means the artist of the build.
  const { artistId = EnvironmentConfig.artistId, threadId = '' } = router.query;
  const { isOnScreen } = useOnScreen();
  const answer = useQuery(ThreadEditDocument, { variables: { artistThreadChannelId: threadId, artistId } });
  const [update] = useMutation(UpdateArtistThreadChannelDocument);
  const { artistThreadChannel: thread, artist, user } = answer.data ?? {};
  const stored = thread && thread.createdByUser?.id === user?.id ? toForm(thread) : undefined;

  const defaultBackPage = generatePath(routerPages.ArtistThreadDetail, { threadId });
  return {
    state: {
      failure: whyMissing(answer, stored),
      artistId,
      artist,
      user,
      stored,
      defaultBackPage,
    },
    actions: {
      async onEditThread(values: ThreadFormValues) {
        await update({ variables: { updateArtistThreadChannelId: threadId, inputs: threadInput(values) } });
        // The fan may have left while the update ran, and going back would then take them off
        // another page. A rejected update doesn't get here, so the form stays open.
        if (isOnScreen()) router.goBack(defaultBackPage);
      },
    },
  };
}
