import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { removeLiveStreamSetting } from '~/core/storage/deviceStorage';

/** Goes from a stream that is over to what came of it, once, whoever noticed the end. */
export function useLeaveForFinish(leaveChannel: () => Promise<unknown>) {
  const { router, routerPages, generatePath } = useRouter();
  const { isOnScreen } = useOnScreen();
  return async (liveStreamId: string) => {
    await leaveChannel();
    if (!isOnScreen()) return;
    // A device that forgets nothing has only a stale choice of buttons.
    await removeLiveStreamSetting().catch(() => undefined);
    if (isOnScreen()) router.replace(generatePath(routerPages.ConsoleLiveFinish, { liveStreamId }));
  };
}
