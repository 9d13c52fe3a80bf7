import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import type { ThreadBoxFragment } from '~/data/documents/fragments/ThreadBox.generated';
import { type ThreadFormValues, threadInput } from '../shared/threadForm/threadFormValues';
import { ThreadEditDocument, UpdateArtistThreadChannelDocument } from './ArtistThreadEdit.generated';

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
  const { isOnScreen } = useOnScreen();
  const { data, error } = useQuery(ThreadEditDocument, { variables: { artistThreadChannelId: threadId, artistId } });
  const [update] = useMutation(UpdateArtistThreadChannelDocument);
  const { artistThreadChannel: thread, artist, user } = data ?? {};
  const isOwn = !!thread && thread.createdByUser?.id === user?.id;

  const defaultBackPage = generatePath(routerPages.ArtistThreadDetail, { threadId });
  return {
    state: {
      failure: data ? (isOwn ? undefined : ('notFound' as const)) : error && ('failed' as const),
      artistId,
      artist,
      user,
      stored: isOwn ? toForm(thread) : undefined,
      defaultBackPage,
    },
    actions: {
      async onEditThread(values: ThreadFormValues) {
        await update({ variables: { updateArtistThreadChannelId: threadId, inputs: threadInput(values) } });
        if (isOnScreen()) router.goBack(defaultBackPage);
      },
    },
  };
}
