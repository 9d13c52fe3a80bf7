import { useEffect, useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { useRouter } from '~/core/router/useRouter';
import { getAcceptCommunityNote, setAcceptCommunityNote } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { CreateArtistThreadInput } from '~/data/types/schema.generated';
import { ArtistThreadsDocument } from '../shared/ArtistThreads.generated';
import { type ThreadFormValues, threadInput } from '../shared/threadForm/threadFormValues';
import { UpdateArtistThreadChannelDocument } from '../shared/threadForm/UpdateArtistThreadChannel.generated';
import { ThreadCreateDocument } from './ArtistThreadCreate.generated';
import { CreateArtistThreadChannelDocument } from './CreateArtistThreadChannel.generated';

export function useArtistThreadCreate() {
  const { router, routerPages, generatePath } = useRouter();
  const { artistId = EnvironmentConfig.artistId } = router.query;
  const { data, error } = useQuery(ThreadCreateDocument, { variables: { id: artistId } });
  const [create] = useMutation(CreateArtistThreadChannelDocument);
  const [update] = useMutation(UpdateArtistThreadChannelDocument);
  const [openCommunityNote, setOpenCommunityNote] = useState(false);

  useEffect(() => {
    getAcceptCommunityNote().then(
      ({ value }) => setOpenCommunityNote(!value),
      () => setOpenCommunityNote(true),
    );
  }, []);

  // After a lost answer, another try must not open the thread twice.
  const createThread = useCreateListed({
    create: async (inputs: CreateArtistThreadInput, requestId: string) =>
      (await create({ variables: { inputs }, requestId })).data.createArtistThreadChannel,
    list: {
      query: ArtistThreadsDocument,
      variables: { inputs: { artistId, options: { orderBy: 'created_at' as const } }, artistId },
    },
    readRows: ({ artistThreadChannels }) => artistThreadChannels?.edges,
    matchBy: ['name', 'description'],
    correction: {
      update: ({ id }, { artistId: _, isPremium: __, ...inputs }) =>
        update({ variables: { updateArtistThreadChannelId: id, inputs } }),
      // A picture can be replaced, not taken away.
      fixed: (_, { thumbnail }) => (thumbnail ? ['isPremium'] : ['isPremium', 'thumbnail']),
      page: ({ id: threadId }) => generatePath(routerPages.ArtistThreadDetail, { threadId }),
    },
  });

  const defaultBackPage = generatePath(routerPages.ArtistThreads, { artistId });
  return {
    state: { artistId, artist: data?.artist, user: data?.user, failed: !!error && !data, openCommunityNote, defaultBackPage },
    actions: {
      async onCreateThread(values: ThreadFormValues) {
        await createThread({ ...threadInput(values), isPremium: values.isPremium, artistId });
        router.goBack(defaultBackPage);
      },
      async onAcceptCommunityNote({ accept }: { accept: boolean }) {
        try {
          if (accept) await setAcceptCommunityNote('true');
        } finally {
          setOpenCommunityNote(false);
        }
      },
    },
  };
}
