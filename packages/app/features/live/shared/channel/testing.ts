// biome-ignore lint/correctness/noUndeclaredDependencies: only tests import this file.
import { act } from '@testing-library/react';
import type { LocalTrack, VideoService } from './VideoService';

/** A fake video service: its calls in order, and their results. */
export const service = {
  log: [] as string[],
  answers: new Map<string, Promise<unknown>>(),
  /** The registered event handlers. */
  handlers: {} as Record<string, (...args: unknown[]) => void>,
  /** The open devices, whose lights are on. */
  lights: new Set<string>(),
  isJoined: false,
  leaves: 0,
};

/**
 * The text is both the log entry and the key under which `later` leaves an answer; a call without
 * one succeeds at once.
 */
function record(text: string) {
  service.log.push(text);
  return service.answers.get(text) ?? Promise.resolve();
}

/**
 * Waits for the answer first, so a refused device doesn't get into `lights`.
 */
async function openTrack(name: string): Promise<LocalTrack & { name: string }> {
  await record(`ask ${name}`);
  // Fails when a device is asked for again before it was closed. The two cameras have different
  // names, so one may be open beside the other.
  if (service.lights.has(name)) throw new Error(`${name} is open already.`);
  service.lights.add(name);
  return {
    name,
    play: (_, options) => void record(`${name} plays${options?.mirror ? ' mirrored' : ''}`),
    stop: () => {},
    close() {
      service.lights.delete(name);
      void record(`${name} closes`);
    },
    // The key holds the device too, as in `user track-ended`, to keep it apart from the events of
    // the other devices.
    on: (event, handler) => void (service.handlers[`${name} ${event}`] = handler),
  };
}

const nameOf = (track: LocalTrack) => (track as Awaited<ReturnType<typeof openTrack>>).name;

const fake: VideoService = {
  createClient: () => ({
    setClientRole: async (role) => void record(role),
    async join(_, channelName, token, uid) {
      if (service.isJoined) throw Object.assign(new Error(), { code: 'INVALID_OPERATION' });
      // Remembers the count before waiting: if `leave` raises it from 0 to 1 meanwhile, the join
      // ends with `OPERATION_ABORTED`, even when its answer was a success.
      const { leaves } = service;
      await record(`join ${channelName} ${token} ${uid}`);
      if (leaves !== service.leaves) throw Object.assign(new Error(), { code: 'OPERATION_ABORTED' });
      service.isJoined = true;
    },
    async leave() {
      service.isJoined = false;
      service.leaves += 1;
      void record('leave');
    },
    // Waits for its answer, unlike `unpublish` and `subscribe`, so a test can hold sending back or
    // refuse it.
    publish: async (track) => void (await record(`publish ${nameOf(track)}`)),
    unpublish: async (track) => void record(`unpublish ${nameOf(track)}`),
    subscribe: async (_, mediaType) => void record(`subscribe ${mediaType}`),
    unsubscribe: async () => {},
    on: (event: string, handler: never) => void (service.handlers[event] = handler),
  }),
  setLogLevel() {},
  enableLogUpload() {},
  createMicrophoneAudioTrack: () => openTrack('microphone'),
  createCameraVideoTrack: ({ facingMode }) => openTrack(facingMode),
};

/** Tests mock `loadVideoService.ts` with this module. */
export const loadVideoService = async () => fake;

export const stream = { artistId: 'lirel', channelName: 'c', token: 't' };
export const failure = (code: string) => Object.assign(new Error(code), { code });

/** Holds back the answer to a call until the test settles it. */
export function later(call: string) {
  let answer = (_: unknown) => {};
  let refuse = (_: Error) => {};
  const waiting = new Promise((...given) => ([answer, refuse] = given));
  // A refusal that nobody awaits any more would otherwise count as an unhandled rejection.
  waiting.catch(() => {});
  service.answers.set(call, waiting);
  return { answer: () => act(async () => answer(undefined)), refuse: (code: string) => act(async () => refuse(failure(code))) };
}
