/*
 * Loads the signed-in user's own profile and derives what the page shows from it. For a guest the
 * query is skipped, so user and balance are null.
 */
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useQuery } from '~/data/client/useQuery';
import { useAskGuest } from '~/features/items/shared/useAskGuest';
import { listStandings } from '../shared/profile/listStandings';
import { MyProfileDocument } from './MyProfile.generated';

export function useMyProfile() {
  const { user: currentUser, userClaims } = useCurrentUser();
  const { data, loading } = useQuery(MyProfileDocument, { skip: !currentUser });
  useAskGuest();
  const customProfile = data?.user?.customProfile;

  // One chosen item, avatar or wallpaper, is enough for isCustom. A balance of 0 stays 0, and only
  // a missing one becomes null.
  return {
    state: {
      loading,
      currentUser,
      user: data?.user ?? null,
      isCustom: Boolean(customProfile?.avatarItem ?? customProfile?.wallpaperItem),
      prepaidPointBalance: data?.prepaidPointBalance ?? null,
      isArtist: isTenantArtist(userClaims),
      artistRankings: listStandings(data?.organizationArtistRankings?.edges),
    },
    actions: {},
  };
}
