import { isTenantArtist } from '../auth/isTenantArtist';
import { useCurrentUser } from '../auth/useCurrentUser';

interface MenuOwner<Followees, Patrons> {
  organizationFollowees?: Followees;
  organizationPatrons?: Patrons;
}

/** What the side menu shows of the signed-in user, for the `state` of a tab's presenter. */
export function useSideMenuData<Followees, Patrons>(viewer: MenuOwner<Followees, Patrons> | null | undefined) {
  const { user: currentUser, userClaims } = useCurrentUser();
  return {
    followArtists: viewer?.organizationFollowees ?? null,
    memberArtists: viewer?.organizationPatrons ?? null,
    currentUser,
    isArtist: isTenantArtist(userClaims),
  };
}
