import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { removeLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { EndLiveStreamDocument } from './EndLiveStream.generated';

/** The end of the artist's own stream, and the way from there to what came of it. */
export function useStreamEnd(leaveChannel: () => Promise<unknown>) {
  const { router, routerPages, generatePath } = useRouter();
  const { isOnScreen } = useOnScreen();
  const { showError } = useMessage();
  const [endLiveStream] = useMutation(EndLiveStreamDocument);

  /** For a stream that is over already, whoever noticed it. */
  async function leaveForFinish(liveStreamId: string) {
    await leaveChannel();
    if (!isOnScreen()) return;
    // A device that forgets nothing has only a stale choice of buttons.
    await removeLiveStreamSetting().catch(() => undefined);
    if (isOnScreen()) router.replace(generatePath(routerPages.ConsoleLiveFinish, { liveStreamId }));
  }

  const [endStream, endingLiveStream] = useOneAtATime(async (liveStreamId: string) => {
    try {
      await endLiveStream({ variables: { id: liveStreamId } });
      await leaveForFinish(liveStreamId);
    } catch (error) {
      showError(error);
    }
  });

  return { endStream, endingLiveStream, leaveForFinish };
}
