/*
 * Holds the chosen filter and order and loads the threads that match them. Fans and guests have
 * separate queries, and whether there is a user decides which one runs and which one is skipped. A
 * new choice changes the variables of both, which makes the active query load again. The rest of
 * the state, such as the artist's name and the side menu, comes from the same answers.
 */
import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useRouter } from '~/core/router/useRouter';
import { usePagedList } from '~/core/widgets/usePagedList';
import type { ArtistThreadChannelsOptions } from '~/data/types/schema.generated';
import { ArtistThreadsDocument, ArtistThreadsForGuestDocument } from '../shared/ArtistThreads.generated';

/** Which threads are shown, and in what order. */
type ThreadChoice = Pick<ArtistThreadChannelsOptions, 'filter'> & Required<Pick<ArtistThreadChannelsOptions, 'orderBy'>>;

export function useArtistThreads() {
  const { artistId = EnvironmentConfig.artistId } = useRouter().router.query;
  const { user } = useCurrentUser();
  const [choice, setChoice] = useState<ThreadChoice>({ orderBy: 'created_at' });

  // The artist's id is passed twice: inside `inputs` for the list, and by itself beside it.
  const variables = { inputs: { artistId, options: choice }, artistId };
  const asFan = usePagedList(ArtistThreadsDocument, (data) => data.artistThreadChannels, {
    variables,
    skip: !user,
  });
  const asGuest = usePagedList(ArtistThreadsForGuestDocument, (data) => data.artistThreadChannels, {
    variables,
    skip: !!user,
  });
  // Both hooks are called on each render, as React requires, and the skipped one is ignored here.
  const { page: threads, list, refetch } = user ? asFan : asGuest;
  // All but the list stays on screen while another choice is loading.
  const fanData = asFan.data ?? asFan.previousData;
  // The fan's answer comes first. A guest has none, so the name and the live stream then come from
  // the guest query.
  const artist = fanData?.artist ?? (asGuest.data ?? asGuest.previousData)?.artist;

  return {
    state: {
      ...useSideMenuData(fanData?.user),
      artistId,
      artistName: artist?.displayName,
      liveStreamId: artist?.currentLive?.id,
      hasPatron: !!fanData?.artist?.patron?.id,
      choice,
      threads,
      list,
    },
    actions: {
      onChoose(changes: Partial<ThreadChoice>) {
        // A key that is present wins even when its value is undefined: `{ filter: undefined }`
        // clears the filter, while `{ orderBy: 'like_count' }` leaves it as it was.
        const next = { ...choice, ...changes };
        const isSame = next.filter === choice.filter && next.orderBy === choice.orderBy;
        // Choosing the same again reloads the list.
        if (isSame) refetch().catch(() => undefined);
        else setChoice(next);
      },
    },
  };
}
