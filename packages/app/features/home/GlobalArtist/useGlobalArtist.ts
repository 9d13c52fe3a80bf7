/*
 * Loads the signed-in user with up to 30 followed artists and shapes the answer for the side menu
 * and the page.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useSideMenuData } from '~/core/frame/useSideMenuData';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { GetUserFolloweesDocument } from './GlobalArtist.generated';

const variables = { organizationFolloweesPageInput: { limit: 30 } };

export function useGlobalArtist() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(GetUserFolloweesDocument, { variables, skip: !user, onError: showError });
  // After an error with data still at hand, `failed` stays false and the list remains visible.
  return {
    state: { ...useSideMenuData(data?.user), loading, failed: !!error && !data },
    actions: {},
  };
}
