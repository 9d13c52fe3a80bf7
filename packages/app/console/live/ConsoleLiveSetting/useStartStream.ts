import { useRef } from 'react';
import { LiveStreamStateDocument } from '~/console/live/shared/EndLiveStream.generated';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { type LiveStreamSetting, setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { leavesOpen } from '~/data/client/OperationError';
import { forgetMakings } from '~/data/client/openRequests';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ConsoleLiveSettingDocument, CreateLiveStreamDocument, StartLiveStreamDocument } from './ConsoleLiveSetting.generated';
import type { LiveStartOptions } from './LiveStartOptions';

interface Start {
  options: LiveStartOptions;
  /** Read again once the stream has started. */
  readSetting: () => LiveStreamSetting;
}

/** Makes a stream, starts it and goes there. */
export function useStartStream({ options, readSetting }: Start) {
  const { router, routerPages, generatePath } = useRouter();
  const { onScreen, isOnScreen } = useOnScreen();
  const { showError } = useMessage();
  const [create] = useMutation(CreateLiveStreamDocument);
  const [start] = useMutation(StartLiveStreamDocument);
  const client = useGraphqlClient();
  const pathOf = ({ id: liveStreamId }: { id: string }) => generatePath(routerPages.ConsoleLiveDetail, { liveStreamId });

  async function isOver(id: string) {
    const { data } = await client.query({ query: LiveStreamStateDocument, variables: { id }, fetchPolicy: 'network-only' });
    const { status } = data?.liveStream ?? {};
    return status === 'ended' || status === 'canceled';
  }

  async function createAndStart(options: LiveStartOptions, requestId: string, isNew = false): Promise<{ id: string } | null> {
    const { isPremium, withTwitter } = options;
    const { data } = await create({ variables: { inputs: { isPremium } }, requestId });
    const id = data.createLiveStream?.id ?? '';
    // Whoever has left doesn't go on air.
    if (!isOnScreen()) return null;
    try {
      // Starting the same stream again does no harm.
      await start({ variables: { id, input: { withTwitter } } });
    } catch (error) {
      if (leavesOpen(error)) throw error;
      // Another try would get this stream again, which may have been ended by a later one, or on another device.
      forgetMakings();
      if (isNew || !(await isOver(id).catch(() => false))) throw error;
      // If it was ended by one that runs now, say on the artist's computer, the page asks what to do.
      return (await findRunning()) || !isOnScreen() ? null : createAndStart(options, requestId, true);
    }
    return { id };
  }

  async function findRunning() {
    const { data } = await client.query({ query: ConsoleLiveSettingDocument, fetchPolicy: 'network-only' });
    const { currentLive } = data?.artist ?? {};
    return currentLive?.status === 'live' ? currentLive : null;
  }

  // A second stream would end the first, in which fans may be already.
  const goOnAir = useCreateOnce({
    create: (chosen: LiveStartOptions, requestId: string) => createAndStart(chosen, requestId),
    before: () => client.readQuery({ query: ConsoleLiveSettingDocument })?.artist?.currentLive?.id,
    async find(_, earlierId) {
      const running = await findRunning();
      return running?.id === earlierId ? null : running;
    },
    correction: { page: pathOf },
  });

  const hasTried = useRef(false);
  const [onStart, starting] = useOneAtATime(async () => {
    try {
      // Somebody else may have gone live with this account since the page opened, which then asks what to do. After the first try
      // the stream may be that very one, its answer lost.
      if (!hasTried.current && (await findRunning())) return;
      hasTried.current = true;
      // The button stays in view while the next screen loads, and another stream would end this one.
      if (!isOnScreen()) return;
      // The stream may turn out to run already, and is then entered by another way.
      await setLiveStreamSetting(readSetting());
      const stream = await goOnAir(options);
      if (!stream) return;
      await setLiveStreamSetting(readSetting());
      if (isOnScreen()) router.replace(pathOf(stream));
    } catch (error) {
      // A refused start runs nowhere, so the next tap may again meet somebody else's stream.
      if (!leavesOpen(error)) hasTried.current = false;
      showError(error);
    }
  });
  return [onStart, starting || !onScreen] as const;
}
