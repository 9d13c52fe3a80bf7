import { useEffect, useEffectEvent } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMutation } from '~/data/client/useMutation';
import type { ArtistTopBoxFragment } from './ArtistTop.generated';
import { FollowDocument, type FollowerFragment, UnfollowDocument } from './follow.generated';

const { applicationType } = EnvironmentConfig;

/**
 * Follows an artist or stops following; the button changes at once. In a build for one artist, fans follow by opening
 * the home.
 */
export function useFollowArtist(artistId: string, artist: ArtistTopBoxFragment | null | undefined) {
  const uid = useCurrentUser().user?.uid;
  const [sendFollow] = useMutation(FollowDocument);
  const [sendUnfollow] = useMutation(UnfollowDocument);

  const followOnArrival = useEffectEvent(() => {
    if (applicationType === 'standalone' && !artist?.follower) sendFollow({ variables: { artistId } }).catch(() => undefined);
  });
  useEffect(() => {
    if (uid) followOnArrival();
  }, [uid]);

  function toOptimisticFollower(follows: boolean): FollowerFragment {
    const id = `${uid}:${artistId}`;
    return {
      __typename: 'Follower',
      id,
      user: { __typename: 'User', id: uid ?? '' },
      artist: {
        __typename: 'Artist',
        id: artistId,
        displayName: artist?.displayName ?? '',
        // Kept complete: the optimistic answer would otherwise overwrite all sizes of the cached image.
        avatar: artist?.avatar ?? null,
        follower: follows ? { __typename: 'Follower', id, artistId } : null,
      },
    };
  }

  // One request at a time: two answers could arrive in the wrong order, and the cache would keep the older choice.
  const [act] = useAsyncAction((send: () => Promise<unknown>) => send().catch(() => undefined));
  const variables = { artistId };
  return {
    // After a failure the button is as it was before.
    follow: () => act(() => sendFollow({ variables, optimisticResponse: () => ({ follow: toOptimisticFollower(true) }) })),
    unfollow: () => act(() => sendUnfollow({ variables, optimisticResponse: () => ({ unfollow: toOptimisticFollower(false) }) })),
  };
}
