/*
 * Loads a thread into form values and saves the edited values back. The record exists once the
 * stored thread belongs to the current user, and until then the view has no form to show. Saving
 * sends the values through `threadInput` and then leaves the screen.
 */
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useStoredRecord } from '~/core/forms/useStoredRecord';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { type ThreadFormValues, threadInput } from '../shared/threadForm/threadFormValues';
import { ThreadEditDocument } from './ArtistThreadEdit.generated';
import { UpdateArtistThreadChannelDocument } from './UpdateArtistThreadChannel.generated';

/**
 * Inputs need defined values, so a null description or category becomes an empty string and a null
 * `isPremium` becomes false. The stored picture goes into `fileUrl`, while `tmpPath` starts empty.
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
  const { artistId = EnvironmentConfig.artistId, threadId = '' } = router.query;
  const { data, record, failure } = useStoredRecord(
    ThreadEditDocument,
    { artistThreadChannelId: threadId, artistId },
    ({ artistThreadChannel: thread, user }) => (thread && thread.createdByUser?.id === user?.id ? toForm(thread) : undefined),
  );
  const [update] = useMutation(UpdateArtistThreadChannelDocument);

  const defaultBackPage = generatePath(routerPages.ArtistThreadDetail, { threadId });
  return {
    state: { failure, artistId, artist: data?.artist, user: data?.user, record, defaultBackPage },
    actions: {
      async onEditThread(values: ThreadFormValues) {
        await update({ variables: { updateArtistThreadChannelId: threadId, inputs: threadInput(values) } });
        // Runs after the update has resolved. If that fails, the error goes to the caller and the
        // fan stays on the form with what was typed.
        router.goBack(defaultBackPage);
      },
    },
  };
}
