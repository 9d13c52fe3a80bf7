import { randomUUID } from 'node:crypto';
import { type WebSocket, WebSocketServer } from 'ws';
import { publish } from '../graphql/topics.ts';
import { deriveSecret } from '../identity/tokens.ts';
import { now } from '../world/clock.ts';
import { countViewer, latestEndOf, liveStreams } from '../world/liveStreams.ts';

type Media = 'audio' | 'video';

interface Credentials {
  /** The stream's id. */
  channel: string;
  token: string;
  uid: string;
  role: 'host' | 'audience';
}

/** A browser window that has joined a channel. */
interface Member extends Credentials {
  id: string;
  socket: WebSocket;
  published: Set<Media>;
  /** Of the last pong, by the real time: the platform's clock can be moved. */
  answeredAt: number;
}

/** What a browser sends: it joins, publishes video or audio, and passes on WebRTC signals to another browser. */
type Message =
  | ({ type: 'join' } & Credentials)
  | { type: 'publish'; media: Media; isOn: boolean }
  | { type: 'signal'; to: string; data: unknown };

const pongTimeout = 5000;

const members = new Map<string, Member>();

/** A user's token for a channel until the stream ends. It never changes, or the viewer would have to join again. */
export const channelToken = (channel: string, uid: string) => deriveSecret(`${channel} ${uid}`);

/** Lets every valid token join as a host too, like the real service unless the company has changed its settings. */
function isAdmitted({ channel, token, uid }: Credentials) {
  const stream = liveStreams.get(channel);
  return !!stream && latestEndOf(stream) > now() && token === channelToken(channel, uid);
}

const others = ({ channel, role }: Credentials) =>
  [...members.values()].filter((other) => other.channel === channel && other.role !== role);

/** How many fans are in a channel now, each counted once. */
export function audienceOf(channel: string) {
  const artistId = liveStreams.get(channel)?.artistId;
  const present = [...members.values()].filter((member) => member.channel === channel && member.uid !== artistId);
  return new Set(present.map(({ uid }) => uid)).size;
}

const publishAudience = (channel: string) => publish(`audience ${channel}`, { __typename: 'Count', count: audienceOf(channel) });

const send = ({ socket }: Pick<Member, 'socket'>, message: object) => socket.send(JSON.stringify(message));

const sendPublished = (viewer: Member, { id, uid }: Member, media: Media, isOn: boolean) =>
  send(viewer, { type: 'published', id, uid, media, isOn });

function remove(member: Member) {
  if (!members.delete(member.id)) return;
  for (const other of others(member)) send(other, { type: 'gone', id: member.id });
  publishAudience(member.channel);
}

function join(socket: WebSocket, given: Credentials): Member | undefined {
  const stream = liveStreams.get(given.channel);
  if (!stream || !isAdmitted(given)) {
    send({ socket }, { type: 'refused', code: 'CAN_NOT_GET_GATEWAY_SERVER' });
    return undefined;
  }
  // Like the real service, allows each user one connection, whatever the role: the latest one.
  const earlier = [...members.values()].find(({ channel, uid }) => channel === given.channel && uid === given.uid);
  if (earlier) {
    send(earlier, { type: 'replaced' });
    earlier.socket.close();
    remove(earlier);
  }

  const member: Member = { ...given, id: randomUUID(), socket, published: new Set(), answeredAt: Date.now() };
  members.set(member.id, member);
  send(member, { type: 'joined' });
  for (const other of others(member)) {
    const [host, viewer] = member.role === 'host' ? [member, other] : [other, member];
    send(host, { type: 'viewer', id: viewer.id });
    for (const media of host.published) sendPublished(viewer, host, media, true);
  }
  countViewer(stream, member.uid);
  publishAudience(member.channel);
  return member;
}

function handleMessage(member: Member, message: Message) {
  if (message.type === 'signal') {
    const other = others(member).find(({ id }) => id === message.to);
    if (other) send(other, { type: 'signal', from: member.id, data: message.data });
  } else if (message.type === 'publish' && member.role === 'host') {
    const { media, isOn } = message;
    if (member.published.has(media) === isOn) return;
    if (isOn) member.published.add(media);
    else member.published.delete(media);
    for (const viewer of others(member)) sendPublished(viewer, member, media, isOn);
  }
}

/** The WebRTC signalling server of live streams. Video and audio go directly from browser to browser. */
export const videoChannels = new WebSocketServer({ noServer: true, maxPayload: 1024 * 1024 });

videoChannels.on('connection', (socket) => {
  let member: Member | undefined;
  socket.on('error', () => socket.terminate());
  socket.on('close', () => member && remove(member));
  socket.on('message', (data) => {
    let message: Message;
    try {
      message = JSON.parse(String(data)) as Message;
    } catch {
      return socket.terminate();
    }
    if (message.type === 'join') member ??= join(socket, message);
    else if (member) handleMessage(member, message);
  });
  socket.on('pong', () => member && (member.answeredAt = Date.now()));
});

/** Removes expired and lost members. Runs each second, since no event tells of a moved clock or a closed laptop. */
function removeLost() {
  for (const member of [...members.values()]) {
    if (!isAdmitted(member)) {
      send(member, { type: 'expired' });
      member.socket.close();
      remove(member);
    } else if (member.answeredAt < Date.now() - pongTimeout) {
      member.socket.terminate();
      remove(member);
    } else {
      member.socket.ping();
    }
  }
}

setInterval(removeLost, 1000).unref();
