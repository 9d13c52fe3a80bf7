/*
 * Loads the finished stream named in the route and hands its figures to the template, along with
 * whether loading has failed.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useQuery } from '~/data/client/useQuery';
import { ConsoleLiveFinishDocument } from './ConsoleLiveFinish.generated';

export function useConsoleLiveFinish() {
  const { user } = useCurrentUser();
  const { router } = useRouter();
  const { showError } = useMessage();
  const { data, error } = useQuery(ConsoleLiveFinishDocument, {
    variables: { id: router.query.liveStreamId ?? '' },
    onError: showError,
  });
  // An error counts as failure only without data: figures that are already there stay visible, and
  // the error is shown as a message.
  return {
    state: { artistId: user?.uid ?? '', data: data?.liveStream ?? null, failed: !!error && !data },
    actions: {},
  };
}
