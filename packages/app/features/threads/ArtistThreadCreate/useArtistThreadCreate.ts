/*
 * Loads the artist and the user for the thread form, decides whether the community note opens, and
 * creates the thread. The note depends on a flag in the device storage, not on the query, so the
 * two load independently.
 */
import { useEffect, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { getAcceptCommunityNote, setAcceptCommunityNote } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { type ThreadFormValues, threadInput } from '../shared/threadForm/threadFormValues';
import { ThreadCreateDocument } from './ArtistThreadCreate.generated';
import { CreateArtistThreadChannelDocument } from './CreateArtistThreadChannel.generated';

export function useArtistThreadCreate() {
  const { router, routerPages, generatePath } = useRouter();
  const { artistId = EnvironmentConfig.artistId } = router.query;
  const { data, error } = useQuery(ThreadCreateDocument, { variables: { id: artistId } });
  const [create] = useMutation(CreateArtistThreadChannelDocument);
  const [openCommunityNote, setOpenCommunityNote] = useState(false);

  // Opens the note if no flag is stored, and also if reading it fails, so that in doubt the fan
  // sees it. It starts closed and so doesn't flash up for fans who have turned it off.
  useEffect(() => {
    getAcceptCommunityNote().then(
      ({ value }) => setOpenCommunityNote(!value),
      () => setOpenCommunityNote(true),
    );
  }, []);

  const defaultBackPage = generatePath(routerPages.ArtistThreads, { artistId });
  return {
    state: { artistId, artist: data?.artist, user: data?.user, failed: !!error && !data, openCommunityNote, defaultBackPage },
    actions: {
      async onCreateThread(values: ThreadFormValues) {
        const inputs = { ...threadInput(values), isPremium: values.isPremium, artistId };
        await create({ variables: { inputs } });
        // Reached only if the mutation succeeded; a rejection goes to the caller, and the fan
        // stays on the form.
        router.goBack(defaultBackPage);
      },
      async onAcceptCommunityNote({ accept }: { accept: boolean }) {
        try {
          if (accept) await setAcceptCommunityNote('true');
        } finally {
          // Closes the note even when saving the flag fails; without a stored flag it opens again
          // on the next visit.
          setOpenCommunityNote(false);
        }
      },
    },
  };
}
