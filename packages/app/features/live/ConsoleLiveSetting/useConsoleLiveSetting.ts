/*
 * Runs the screen on which an artist prepares a stream. On mount it prepares the broadcaster
 * channel for a preview, and the options chosen there go to `useStartStream`, which creates and
 * starts the stream. If the query finds one that is live already, the artist can end it or go back
 * to it instead. Options survive the trip to Twitter as a draft, stored before leaving and taken
 * up again when the screen mounts.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useOneAtATime } from '~/core/forms/useOneAtATime';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { keepDraft, takeDraft } from '~/core/storage/drafts';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { EndLiveStreamDocument } from '../shared/stream/EndLiveStream.generated';
import { useTranslator } from '~/locales/useTranslator';
import { useTwitterIntegration } from '../../accounts/shared/useTwitterIntegration';
import { useLiveBroadcasterChannel } from '../shared/channel/useLiveBroadcasterChannel';
import { useTellChannelFailure } from '../shared/channel/useTellChannelFailure';
import { useLeaveForFinish } from '../shared/stream/useLeaveForFinish';
import { ConsoleLiveSettingDocument } from './ConsoleLiveSetting.generated';
import type { LiveStartOptions } from './LiveStartOptions';
import { useStartStream } from './useStartStream';

/**
 * The same key has to be used for keeping and taking, together with the id of the user.
 */
const draft = 'liveStartOptions';

export function useConsoleLiveSetting() {
  const { t } = useTranslator('consoleLiveSetting');
  const { user } = useCurrentUser();
  const { router, routerPages, generatePath } = useRouter();
  const { showError } = useMessage();
  const tellChannelFailure = useTellChannelFailure();
  // A stream that is over by now must not be offered.
  const { data, refetch } = useQuery(ConsoleLiveSettingDocument, { fetchPolicy: 'network-only', onError: showError });
  // Undefined until the query answers. The actions below use this value whatever its status, while
  // the state shows it only when it is live.
  const { currentLive } = data?.artist ?? {};
  const channel = useLiveBroadcasterChannel();
  const { facingMode, playingVideo, playingAudio } = channel;
  const [showComment, setShowComment] = useState(true);

  const twitter = useTwitterIntegration({ messages: { connected: t('connectedTwitter') } });
  // The function form makes React take the draft when the state is first set up, not on every
  // render. `chosen` keeps the wish to tweet even without a link: `withTwitter: true` gives false
  // in `savedSettings` until `twitter.connected` turns true, and then true with no new choice.
  const [chosen, setChosen] = useState(
    () => takeDraft<LiveStartOptions>(draft, user?.uid) ?? { withTwitter: false, isPremium: false },
  );
  // Nothing can be posted without a link, whatever was chosen before the trip to Twitter.
  const savedSettings = { ...chosen, withTwitter: chosen.withTwitter && twitter.connected };

  // Goes through an effect event because the effect has no dependencies: it belongs to the mount,
  // and a later render must not prepare the channel anew.
  const prepare = useEffectEvent(() => void channel.prepareChannel().catch(tellChannelFailure));
  useEffect(() => prepare(), []);

  // After a failure the query is fetched again, so a stream that did begin turns up as
  // `currentLive`. `creating` is also true while this screen isn't the one in view.
  const [onStartLiveStream, creating] = useStartStream({
    options: savedSettings,
    // Called after the start has succeeded; the result is stored on the device as the setting for
    // the stream, with camera, sound and comments as they were set here.
    readSetting: () => ({ facingMode, showComment, showVideo: playingVideo, playAudio: playingAudio }),
    onFailed: refetch,
  });

  const leaveForFinish = useLeaveForFinish(channel.leaveChannel);
  const [endLiveStream] = useMutation(EndLiveStreamDocument);
  const [onStopStream, endingLiveStream] = useOneAtATime(async () => {
    if (!currentLive) return;
    try {
      // Ended first and left second, so a failed request keeps the artist on this screen with the
      // error.
      await endLiveStream({ variables: { id: currentLive.id } });
      await leaveForFinish(currentLive.id);
    } catch (error) {
      showError(error);
    }
  });

  return {
    state: {
      artistId: user?.uid ?? '',
      creating,
      artist: data?.artist ?? null,
      isConnectedTwitter: twitter.connected,
      playingVideo,
      playingAudio,
      showComment,
      savedSettings,
      // One that is only made has nobody in it: its start has failed half-way.
      currentLive: currentLive?.status === 'live' ? currentLive : null,
      endingLiveStream,
    },
    actions: {
      toggleComment: () => setShowComment((shown) => !shown),
      // The three channel actions report their own failures, so a caller has no rejection to
      // handle.
      switchCamera: () => channel.switchCamera().catch(tellChannelFailure),
      toggleVideo: () => channel.toggleVideo().catch(tellChannelFailure),
      toggleAudio: () => channel.toggleAudio().catch(tellChannelFailure),
      onStartLiveStream: () => onStartLiveStream(),
      async onConnectTwitter(options: LiveStartOptions) {
        // Has to come before connecting, since nothing after that call runs once the page is gone.
        // It keeps the options passed in, not `chosen`, so choices that weren't saved yet survive
        // too.
        keepDraft(draft, user?.uid, options);
        await twitter.connectTwitter();
        // Still here, where the options are; the next stream begins without them.
        takeDraft(draft, user?.uid);
      },
      onSaveSettings: setChosen,
      onStopStream: () => onStopStream(),
      // Starts nothing anew: it only opens the console of the stream that is running, and does
      // nothing if there is none.
      onRestartStream: () =>
        currentLive && router.push(generatePath(routerPages.ConsoleLiveDetail, { liveStreamId: currentLive.id })),
    },
  };
}
