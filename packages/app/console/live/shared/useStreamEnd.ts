import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { removeLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { EndLiveStreamDocument } from './EndLiveStream.generated';

/** Ends the artist's own stream, and leads to the summary of it. */
export function useStreamEnd(leaveChannel: () => Promise<unknown>) {
  const { router, routerPages, generatePath } = useRouter();
  const { isOnScreen } = useOnScreen();
  const { showError } = useMessage();
  const [endLiveStream] = useMutation(EndLiveStreamDocument);

  /** Also for a stream that has ended by itself. */
  async function leaveForFinish(liveStreamId: string) {
    await leaveChannel();
    if (!isOnScreen()) return;
    // If this fails, the device only keeps old settings, which do no harm.
    await removeLiveStreamSetting().catch(() => undefined);
    if (isOnScreen()) router.replace(generatePath(routerPages.ConsoleLiveFinish, { liveStreamId }));
  }

  const [endStream, endingLiveStream] = useOneAtATime(async (id: string) => {
    try {
      await endLiveStream({ variables: { id } });
      await leaveForFinish(id);
    } catch (error) {
      showError(error);
    }
  });

  return { endStream, endingLiveStream, leaveForFinish };
}
