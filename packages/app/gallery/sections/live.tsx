/*
 * Runs a live stream from both ends on one page. The artist's side creates a stream and publishes
 * it through the broadcaster channel, then embeds this same section in an iframe whose address
 * carries the stream id. That inner page finds the id in its query string and becomes the viewer,
 * which loads the stream and joins once a token is there. The id in the address is all that one
 * side hands to the other.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  CreateLiveStreamDocument,
  StartLiveStreamDocument,
} from '~/console/live/ConsoleLiveSetting/ConsoleLiveSetting.generated';
import { EndLiveStreamDocument } from '~/console/live/shared/EndLiveStream.generated';
import { useLiveBroadcasterChannel } from '~/console/live/shared/useLiveBroadcasterChannel';
import { isTenantArtist } from '~/core/auth/isTenantArtist';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { LiveDetailDocument } from '~/features/live/LiveDetail/LiveDetail.generated';
import { liveVideoContainerId } from '~/features/live/shared/channel/liveChannelClient';
import { useLiveViewerChannel } from '~/features/live/shared/channel/useLiveViewerChannel';
import { useShowChannelError } from '~/features/live/shared/channel/useShowChannelError';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { addressWith } from '../settings';
import { localize } from '../texts';

/**
 * Carries the container id that the channel client exports, so a document should hold one at a
 * time. The viewer's copy lives in the iframe's own document and does not clash with the
 * broadcaster's.
 */
const Stage = ({ isFirst = false }) => (
  <Box
    id={liveVideoContainerId}
    ref={(stage: HTMLElement | null) => void (isFirst && stage?.scrollIntoView())}
    sx={{ width: 160, height: 240, bgcolor: 'black' }}
  />
);

function Broadcaster() {
  const { user } = useCurrentUser();
  const channel = useLiveBroadcasterChannel();
  const showChannelError = useShowChannelError();
  const [create] = useMutation(CreateLiveStreamDocument);
  const [start] = useMutation(StartLiveStreamDocument);
  const [end] = useMutation(EndLiveStreamDocument);
  const [streamId, setStreamId] = useState<string>();

  // The channel is prepared first, so a rejection there leaves no stream on the server. The id is
  // stored last, which keeps the iframe away until the channel has been created.
  async function goLive() {
    await channel.prepareChannel();
    const stream = (await create({ variables: { inputs: {} } })).data.createLiveStream;
    // An empty answer ends the attempt quietly and the button stays on Go live.
    if (!stream) return;
    await start({ variables: { id: stream.id } });
    await channel.createChannel(stream, user?.uid ?? '');
    setStreamId(stream.id);
  }
  // Leaves the channel before ending the stream. If either call rejects, streamId stays set and
  // the button still offers Finish.
  async function finish(id: string) {
    await channel.leaveChannel();
    await end({ variables: { id } });
    setStreamId(undefined);
  }
  return (
    <>
      <Stage />
      {streamId && (
        <iframe
          title={localize('視聴者', 'Viewer')}
          src={`${addressWith({})}&section=live&watch=${streamId}`}
          allow="autoplay"
          style={{ width: 220, height: 420, border: 0 }}
        />
      )}
      <Button onClick={() => (streamId ? finish(streamId) : goLive()).catch(showChannelError)}>
        {streamId ? localize('終了', 'Finish') : localize('配信開始', 'Go live')}
      </Button>
      <Button onClick={() => channel.toggleVideo().catch(showChannelError)}>{localize('カメラ', 'Camera')}</Button>
      <Button onClick={() => channel.toggleAudio().catch(showChannelError)}>{localize('マイク', 'Microphone')}</Button>
      <Button onClick={() => channel.switchCamera().catch(showChannelError)}>{localize('カメラ切替', 'Other camera')}</Button>
    </>
  );
}

function Viewer({ id }: { id: string }) {
  const { user } = useCurrentUser();
  const { data } = useQuery(LiveDetailDocument, { variables: { id, platform: 'web' } });
  const { playingVideo, playingAudio, toggleAudio, joinChannel, leaveChannel } = useLiveViewerChannel(
    data?.liveStream,
    user?.uid ?? '',
  );
  const showChannelError = useShowChannelError();
  // An effect event sees the latest joinChannel without being a dependency, so a new function
  // identity does not cause a rejoin.
  const join = useEffectEvent(() => void joinChannel().catch(showChannelError));
  const leave = useEffectEvent(() => void leaveChannel());
  const token = data?.liveStream?.token;
  // Keyed on the token alone: a refetch with the same token keeps the connection, while a changed
  // token leaves first and then joins again.
  useEffect(() => {
    if (!token) return;
    join();
    return () => leave();
  }, [token]);
  return (
    <>
      <Stage isFirst />
      <Typography component="output">{[playingVideo && 'video', playingAudio && 'audio'].filter(Boolean).join(' + ')}</Typography>
      <Button onClick={toggleAudio}>{localize('音', 'Sound')}</Button>
    </>
  );
}

function Live() {
  const { userClaims } = useCurrentUser();
  const watched = new URLSearchParams(window.location.search).get('watch');
  // Comes before the choice of side, so a watch address needs an artist's claims too.
  if (!isTenantArtist(userClaims))
    return <Typography>{localize('アーティストでログインしてください', 'Log in as an artist')}</Typography>;
  return watched ? <Viewer id={watched} /> : <Broadcaster />;
}

export function Section() {
  return (
    <InApp>
      <Example title="useLiveBroadcasterChannel, useLiveViewerChannel">
        <Live />
      </Example>
    </InApp>
  );
}
