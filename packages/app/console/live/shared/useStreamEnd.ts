import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { removeLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { EndLiveStreamDocument } from './EndLiveStream.generated';

/** Ends the artist's own stream, and opens its summary. */
export function useStreamEnd(leaveChannel: () => Promise<unknown>) {
  const { router, routerPages, generatePath } = useRouter();
  const { isStillActive } = useActiveScreen();
  const { showError } = useMessage();
  const [endLiveStream] = useMutation(EndLiveStreamDocument);

  /** Also for a stream that has already ended: after its maximum duration, or from another device. */
  async function leaveForFinish(liveStreamId: string) {
    await leaveChannel();
    if (!isStillActive()) return;
    // If this fails, old settings stay on the device, which does no harm.
    await removeLiveStreamSetting().catch(() => undefined);
    if (isStillActive()) router.replace(generatePath(routerPages.ConsoleLiveFinish, { liveStreamId }));
  }

  const [endStream, endingLiveStream] = useAsyncAction(async (id: string) => {
    try {
      await endLiveStream({ variables: { id } });
      await leaveForFinish(id);
    } catch (error) {
      showError(error);
    }
  });

  return { endStream, endingLiveStream, leaveForFinish };
}
