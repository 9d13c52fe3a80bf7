import { useEffect, useEffectEvent, useState } from 'react';
import { useLiveBroadcasterChannel } from '~/console/live/shared/useLiveBroadcasterChannel';
import { useStreamEnd } from '~/console/live/shared/useStreamEnd';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useStableActions } from '~/core/screen/useStableActions';
import { setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { keepDraft, takeDraft } from '~/core/storage/drafts';
import { useQuery } from '~/data/client/useQuery';
import { useTellChannelFailure } from '~/features/live/shared/channel/useTellChannelFailure';
import { useTwitterIntegration } from '~/features/settings/shared/useTwitterIntegration';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleLiveSettingDocument } from './ConsoleLiveSetting.generated';
import type { LiveStartOptions } from './LiveStartOptions';
import { useStartStream } from './useStartStream';

const draft = 'liveStartOptions';

export function useConsoleLiveSetting() {
  const { t } = useTranslator('consoleLiveSetting');
  const { user } = useCurrentUser();
  const { router, routerPages, generatePath } = useRouter();
  const { showError } = useMessage();
  const tellChannelFailure = useTellChannelFailure();
  // A stream that is over by now must not be offered.
  const { data } = useQuery(ConsoleLiveSettingDocument, { fetchPolicy: 'network-only', onError: showError });
  const { currentLive } = data?.artist ?? {};
  const channel = useLiveBroadcasterChannel();
  const [showComment, setShowComment] = useState(true);

  const twitter = useTwitterIntegration({ messages: { connected: t('connectedTwitter') } });
  const [chosen, setChosen] = useState(
    () => takeDraft<LiveStartOptions>(draft, user?.uid) ?? { withTwitter: false, isPremium: false },
  );
  // Without a linked account nothing can be posted, whatever was chosen before the fan left to link it.
  const savedSettings = { ...chosen, withTwitter: chosen.withTwitter && twitter.connected };

  const prepare = useEffectEvent(() => void channel.prepareChannel().catch(tellChannelFailure));
  useEffect(() => prepare(), []);

  // The buttons work on while the stream starts; it begins with the settings of that moment.
  const { readSetting } = useStableActions({ readSetting: () => ({ showComment, ...channel.readWanted() }) });
  const [onStartLiveStream, creating] = useStartStream({ options: savedSettings, readSetting });
  const { endStream, endingLiveStream } = useStreamEnd(channel.leaveChannel);

  return {
    state: {
      artistId: user?.uid ?? '',
      creating,
      artist: data?.artist ?? null,
      isConnectedTwitter: twitter.connected,
      playingVideo: channel.playingVideo,
      playingAudio: channel.playingAudio,
      showComment,
      savedSettings,
      // A stream that was created but never started isn't running: its start failed half-way.
      currentLive: currentLive?.status === 'live' ? currentLive : null,
      endingLiveStream,
    },
    actions: {
      toggleComment: () => setShowComment((shown) => !shown),
      switchCamera: () => channel.switchCamera().catch(tellChannelFailure),
      toggleVideo: () => channel.toggleVideo().catch(tellChannelFailure),
      toggleAudio: () => channel.toggleAudio().catch(tellChannelFailure),
      onStartLiveStream: () => onStartLiveStream(),
      async onConnectTwitter(options: LiveStartOptions) {
        keepDraft(draft, user?.uid, options);
        await twitter.connectTwitter();
        // The page wasn't left, so the options are still here, and no draft may change the next stream.
        takeDraft(draft, user?.uid);
      },
      onSaveSettings: setChosen,
      onStopStream: () => currentLive && endStream(currentLive.id),
      onRestartStream() {
        if (!currentLive) return;
        void setLiveStreamSetting(readSetting());
        router.push(generatePath(routerPages.ConsoleLiveDetail, { liveStreamId: currentLive.id }));
      },
    },
  };
}
