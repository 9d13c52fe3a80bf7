import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useSettle } from '~/core/forms/useSettle';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { removeLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { EndLiveStreamDocument, LiveStreamStateDocument } from './EndLiveStream.generated';

/** Ends the artist's own stream, and leads to the summary of it. */
export function useStreamEnd(leaveChannel: () => Promise<unknown>) {
  const { router, routerPages, generatePath } = useRouter();
  const { isOnScreen } = useOnScreen();
  const { showError } = useMessage();
  const client = useGraphqlClient();
  const [endLiveStream] = useMutation(EndLiveStreamDocument);
  const end = useSettle({
    act: (id: string, requestId) => endLiveStream({ variables: { id }, requestId }),
    async isDone(id) {
      const { data } = await client.query({ query: LiveStreamStateDocument, variables: { id }, fetchPolicy: 'network-only' });
      return data?.liveStream?.status === 'ended';
    },
  });

  /** Also for a stream that has ended by itself. */
  async function leaveForFinish(liveStreamId: string) {
    await leaveChannel();
    if (!isOnScreen()) return;
    // If this fails, the device only keeps old settings, which do no harm.
    await removeLiveStreamSetting().catch(() => undefined);
    if (isOnScreen()) router.replace(generatePath(routerPages.ConsoleLiveFinish, { liveStreamId }));
  }

  const [endStream, endingLiveStream] = useOneAtATime(async (liveStreamId: string) => {
    try {
      await end(liveStreamId);
      await leaveForFinish(liveStreamId);
    } catch (error) {
      showError(error);
    }
  });

  return { endStream, endingLiveStream, leaveForFinish };
}
