/*
 * Gathers what the live screen shows and does into one object of `state` and `actions`. The order
 * of the hooks follows their needs: the stream's access flag decides whether its events are
 * followed, and sending needs both the artist's id from the stream and `addComments` from the
 * chat. Sending rejects on failure, because the comment field and the gift sheet rely on that to
 * keep the fan's input.
 */
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useBuyPoints } from '~/features/wallet/shared/useBuyPoints';
import { useTranslator } from '~/locales/useTranslator';
import type { LiveComment } from '../shared/stream/comments';
import { useFreshCache } from '../shared/stream/useFreshCache';
import { useShareLiveStream } from '../shared/stream/useShareLiveStream';
import { LikeLiveStreamDocument } from './LiveDetail.generated';
import { useLiveComments } from './useLiveComments';
import { useSendLiveComment } from './useSendLiveComment';
import { useWatchedStream } from './useWatchedStream';

export function useLiveDetail() {
  const { t } = useTranslator('liveDetail');
  const { t: common } = useTranslator();
  const { user } = useCurrentUser();
  const { router } = useRouter();
  const { showError } = useMessage();
  const { liveStreamId = '' } = router.query;
  // Until this is true, neither the stream nor its earlier comments are requested.
  const isFresh = useFreshCache();

  const buyPoints = useBuyPoints();
  const stream = useWatchedStream(liveStreamId, isFresh);
  // `liveStream` is undefined until it is loaded, and null if the answer holds no stream, which
  // counts as ended. The members-only dialog needs a real stream, so it appears in neither case.
  const { data, liveStream, isAccessible, channel } = stream;

  const chat = useLiveComments(liveStreamId, { isFresh, isAccessible });
  // Serves both `onComment` and `onSendPoint`: with a `point` the comment becomes a gift, without
  // one it is a plain comment.
  const send = useSendLiveComment({
    id: liveStreamId,
    artistId: liveStream?.artistId,
    show: chat.events.addComments,
  });
  const [like] = useMutation(LikeLiveStreamDocument);
  const share = useShareLiveStream(liveStreamId);

  // As an example for `isReportable`, take the fan `u1` and the artist `a1`: a comment by `u2` can
  // be picked, but not one by `u1` or `a1`, nor one without an author.
  return {
    state: {
      isEnded: stream.isEnded,
      isOwn: stream.isOwn,
      playingAudio: channel.playingAudio,
      playingVideo: channel.playingVideo,
      isVideoBlocked: channel.isVideoBlocked,
      comments: chat.comments,
      commentList: chat.list,
      isCrowd: chat.events.isCrowd,
      isPremium: liveStream?.isPremium ?? false,
      showMemberOnlyModal: !!liveStream && !isAccessible && !stream.isEnded,
      audienceCount: chat.events.audienceCount,
      likeCount: chat.events.likeCount,
      sendPoints: chat.sendPoints,
      purchasablePrepaidPoints: data?.purchasablePrepaidPoints ?? null,
      /** False until the balance and the card are known. */
      canGive: !!liveStream,
      point: data?.prepaidPointBalance?.balance ?? 0,
      artist: liveStream?.artist ?? null,
      isCardRegistered: !!data?.paymentSource?.last4,
      buyPoints,
      /** Fans can't report the artist or themselves. */
      isReportable: ({ commenter }: LiveComment) => !!commenter && ![user?.uid, liveStream?.artistId].includes(commenter.id),
    },
    actions: {
      // This is the version from `useWatchedStream`, which also joins the channel again if the fan
      // may be in it.
      onToggleAudio: () => channel.toggleAudio().catch(showError),
      onStartVideo: channel.startVideo,
      onLeaveChannel() {
        // Not awaited, so that going back doesn't depend on how long leaving takes.
        void channel.leaveChannel();
        router.goBack();
      },
      // The bar's schema allows empty text, so an empty submit can get here. It resolves without a
      // request and without a message.
      onComment: async ({ content }: { content: string }) => (content ? send({ content }) : undefined),
      onSendPoint: send,
      // The heart reacts to the tap at once; the count comes with the events.
      onLike: () => like({ variables: { id: liveStreamId } }).catch(() => undefined),
      onReport: chat.onReport,
      onBlock: chat.onBlock,
      onShare() {
        // The empty object covers both a stream that isn't loaded and one without an artist.
        // Without a name, the title and description fall back to the general texts.
        const { displayName, avatar } = liveStream?.artist ?? {};
        return share({
          title: displayName ? t('ogpTitle', { displayName }) : common('metaTitle'),
          description: displayName ? t('ogpDescription', { displayName }) : common('metaDescription'),
          imageUrl: avatar?.uri ?? '',
        });
      },
    },
  };
}
