import { useEffect, useEffectEvent, useState } from 'react';
import { useLiveBroadcasterChannel } from '~/console/live/shared/useLiveBroadcasterChannel';
import { useStreamEnd } from '~/console/live/shared/useStreamEnd';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useStableActions } from '~/core/screen/useStableActions';
import { getLastLiveStreamSetting, getStartedLiveStream, setLiveStreamSetting } from '~/core/storage/deviceStorage';
import { readDraft, removeDraft, saveDraft } from '~/core/storage/drafts';
import { useQuery } from '~/data/client/useQuery';
import { useShowChannelError } from '~/features/live/shared/channel/useShowChannelError';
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
  const showChannelError = useShowChannelError();
  // A stream that is over by now must not be offered.
  const { data } = useQuery(ConsoleLiveSettingDocument, { fetchPolicy: 'network-only', onError: showError });
  const { currentLive } = data?.artist ?? {};
  const channel = useLiveBroadcasterChannel();
  const [showComment, setShowComment] = useState(true);

  const twitter = useTwitterIntegration({ messages: { connected: t('connectedTwitter') } });
  const [chosen, setChosen] = useState(
    () => readDraft<LiveStartOptions>(draft, user?.uid) ?? { withTwitter: false, isPremium: false },
  );
  useEffect(() => removeDraft(draft), []);
  // Without a linked account nothing can be posted, even if it was chosen before the artist left the page to link one.
  const savedSettings = { ...chosen, withTwitter: chosen.withTwitter && twitter.connected };

  const prepare = useEffectEvent(() => void channel.prepareChannel().catch(showChannelError));
  useEffect(() => prepare(), []);

  // The buttons also work while the stream is being started, so the settings are read again after that.
  const { readSetting } = useStableActions({ readSetting: () => ({ showComment, ...channel.readWanted() }) });
  const [onStartLiveStream, creating] = useStartStream({ options: savedSettings, readSetting });
  const { endStream, endingLiveStream } = useStreamEnd(channel.leaveChannel);

  const [onRestartStream, restarting] = useAsyncAction(async () => {
    if (!currentLive) return;
    // Any other device arrives with both off: with its camera on, it would take the broadcasting one off the air.
    const isOwn = (await getStartedLiveStream()) === currentLive.id;
    const { showVideo = false, playAudio = false, facingMode = 'user' } = isOwn ? await getLastLiveStreamSetting() : {};
    const setting = readSetting();
    await setLiveStreamSetting({
      ...setting,
      // This page opens with the microphone and the front camera on. Whatever differs, the artist chose here.
      showVideo: showVideo && setting.showVideo,
      playAudio: playAudio && setting.playAudio,
      facingMode: setting.facingMode === 'user' ? facingMode : setting.facingMode,
    });
    router.push(generatePath(routerPages.ConsoleLiveDetail, { liveStreamId: currentLive.id }));
  });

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
      restarting,
    },
    actions: {
      toggleComment: () => setShowComment((shown) => !shown),
      switchCamera: () => channel.switchCamera().catch(showChannelError),
      toggleVideo: () => channel.toggleVideo().catch(showChannelError),
      toggleAudio: () => channel.toggleAudio().catch(showChannelError),
      onStartLiveStream: () => onStartLiveStream(),
      async onConnectTwitter(options: LiveStartOptions) {
        saveDraft(draft, user?.uid, options);
        await twitter.connectTwitter();
        // The page wasn't left, so the draft isn't needed, and must not change the next stream.
        removeDraft(draft);
      },
      onSaveSettings: setChosen,
      onStopStream: () => currentLive && endStream(currentLive.id),
      onRestartStream: () => onRestartStream(),
    },
  };
}
