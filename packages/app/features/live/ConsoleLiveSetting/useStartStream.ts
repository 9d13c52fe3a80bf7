import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { type LiveStreamSetting, setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useMutation } from '~/data/client/useMutation';
import { CreateLiveStreamDocument, StartLiveStreamDocument } from './ConsoleLiveSetting.generated';
import type { LiveStartOptions } from './LiveStartOptions';

interface Start {
  options: LiveStartOptions;
  /** Read once the stream has started. */
  readSetting: () => LiveStreamSetting;
  /** The stream may have begun although no answer came. */
  onFailed: () => Promise<unknown>;
}

/** Makes a stream, starts it and goes there. */
export function useStartStream({ options, readSetting, onFailed }: Start) {
  const { router, routerPages, generatePath } = useRouter();
  const { onScreen, isOnScreen } = useOnScreen();
  const { showError } = useMessage();
  const [create] = useMutation(CreateLiveStreamDocument);
  const [start] = useMutation(StartLiveStreamDocument);

  const [onStart, starting] = useOneAtATime(async () => {
    // The button stays in view while the next screen loads, and another stream would end this one.
    if (!isOnScreen()) return;
    try {
      const { data } = await create({ variables: { inputs: { isPremium: options.isPremium } } });
      const liveStreamId = data.createLiveStream?.id ?? '';
      // Whoever has left doesn't go on air.
      if (!isOnScreen()) return;
      await start({ variables: { id: liveStreamId, input: { withTwitter: options.withTwitter } } });
      await setLiveStreamSetting(readSetting());
      if (isOnScreen()) router.replace(generatePath(routerPages.ConsoleLiveDetail, { liveStreamId }));
    } catch (error) {
      showError(error);
      await onFailed().catch(() => undefined);
    }
  });
  return [onStart, starting || !onScreen] as const;
}
