import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMenuFacts } from '~/core/frame/useMenuFacts';
import { useMessage } from '~/core/messages/useMessage';
import { useQuery } from '~/data/client/useQuery';
import { GetUserFolloweesDocument } from './GlobalArtist.generated';

const variables = { organizationFolloweesPageInput: { limit: 30 } };

export function useGlobalArtist() {
  const { user } = useCurrentUser();
  const { showError } = useMessage();
  const { data, loading, error } = useQuery(GetUserFolloweesDocument, { variables, skip: !user, onError: showError });
  return {
    state: { ...useMenuFacts(data?.user), loading, failed: !!error && !data },
    actions: {},
  };
}
