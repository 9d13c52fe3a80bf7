import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { type LiveStreamSetting, setLiveStreamSetting, setStartedLiveStream } from '~/core/storage/deviceStorage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ConsoleLiveSettingDocument, CreateLiveStreamDocument, StartLiveStreamDocument } from './ConsoleLiveSetting.generated';
import type { LiveStartOptions } from './LiveStartOptions';

interface Start {
  options: LiveStartOptions;
  /** Read before and after the start, since the buttons work meanwhile. */
  readSetting: () => LiveStreamSetting;
}

/** Creates a stream, starts it and opens its page. */
export function useStartStream({ options: { isPremium, withTwitter }, readSetting }: Start) {
  const { router, routerPages, generatePath } = useRouter();
  const { isStillActive } = useActiveScreen();
  const { showError } = useMessage();
  const client = useGraphqlClient();
  const [create] = useMutation(CreateLiveStreamDocument);
  const [start] = useMutation(StartLiveStreamDocument);

  return useAsyncAction(async () => {
    try {
      // A new stream would end one that is running and may have viewers. With this answer the page asks what to do about it.
      const { data } = await client.query({ query: ConsoleLiveSettingDocument, fetchPolicy: 'network-only' });
      if (data?.artist?.currentLive?.status === 'live' || !isStillActive()) return;
      const created = await create({ variables: { inputs: { isPremium } } });
      const id = created.data.createLiveStream?.id ?? '';
      // Nothing is started after the artist has left the page.
      if (!isStillActive()) return;
      // Not after the answer: it may get lost, and the stream runs all the same.
      await setStartedLiveStream(id, readSetting());
      await start({ variables: { id, input: { withTwitter } } });
      // Leaving the page has released the devices, which isn't the artist's choice.
      if (!isStillActive()) return;
      await setLiveStreamSetting(readSetting());
      router.replace(generatePath(routerPages.ConsoleLiveDetail, { liveStreamId: id }));
    } catch (error) {
      showError(error);
    }
  });
}
