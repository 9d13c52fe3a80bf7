/*
 * Joins the session's user with the answer of the profile query. The query is skipped while nobody
 * is logged in, and the session's claims decide whether the fan counts as an artist.
 */
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { usePromptLoginOnOpen } from '~/core/loginPrompt/usePromptLoginOnOpen';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { listStandings } from '../shared/listStandings';
import { MyProfileDocument } from './MyProfile.generated';

export function useMyProfile() {
  const { user: currentUser, userClaims } = useCurrentUser();
  const { showError } = useMessage();
  // Without an answer, the page still shows what the session knows of the fan, and its links.
  const { data, loading, error } = useQuery(MyProfileDocument, { skip: !currentUser, onError: showError });
  usePromptLoginOnOpen();
  const customProfile = data?.user?.customProfile;

  // An error that leaves data in place shows a message but doesn't count as failed. One item is
  // enough for isCustom: a wallpaper without an avatar makes it true.
  return {
    state: {
      loading,
      failed: !!error && !data,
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
