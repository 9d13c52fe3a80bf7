import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { type LiveStreamSetting, setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { ConsoleLiveSettingDocument, CreateLiveStreamDocument, StartLiveStreamDocument } from './ConsoleLiveSetting.generated';
import type { LiveStartOptions } from './LiveStartOptions';

interface Start {
  options: LiveStartOptions;
  /** Read once the stream has started. */
  readSetting: () => LiveStreamSetting;
}

/** Makes a stream, starts it and goes there. */
export function useStartStream({ options: { isPremium, withTwitter }, readSetting }: Start) {
  const { router, routerPages, generatePath } = useRouter();
  const { isStillActive } = useActiveScreen();
  const { showError } = useMessage();
  const client = useGraphqlClient();
  const [create] = useMutation(CreateLiveStreamDocument);
  const [start] = useMutation(StartLiveStreamDocument);

  return useAsyncAction(async () => {
    try {
      // Another stream would end the running one, in which fans may be. The page follows this answer, and asks what to do.
      const { data } = await client.query({ query: ConsoleLiveSettingDocument, fetchPolicy: 'network-only' });
      if (data?.artist?.currentLive?.status === 'live' || !isStillActive()) return;
      const created = await create({ variables: { inputs: { isPremium } } });
      const id = created.data.createLiveStream?.id ?? '';
      // Artists who have left don't go on air.
      if (!isStillActive()) return;
      await start({ variables: { id, input: { withTwitter } } });
      await setLiveStreamSetting(readSetting());
      if (isStillActive()) router.replace(generatePath(routerPages.ConsoleLiveDetail, { liveStreamId: id }));
    } catch (error) {
      showError(error);
    }
  });
}
