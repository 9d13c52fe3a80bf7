// biome-ignore lint/correctness/noUndeclaredDependencies: only tests import this file.
import { act } from '@testing-library/react';
import type { LocalTrack, VideoService } from './VideoService';

/** The service's side: what was asked of it, in order, and what it answers. */
export const service = {
  log: [] as string[],
  answers: new Map<string, Promise<unknown>>(),
  tell: {} as Record<string, (...given: unknown[]) => void>,
  /** Devices that are open now, whose lights a person would see. */
  lights: new Set<string>(),
  isJoined: false,
  leaves: 0,
};

function note(text: string) {
  service.log.push(text);
  return service.answers.get(text) ?? Promise.resolve();
}

async function openTrack(name: string): Promise<LocalTrack & { name: string }> {
  await note(`ask ${name}`);
  if (service.lights.has(name)) throw new Error(`${name} is open already.`);
  service.lights.add(name);
  return {
    name,
    play: (_, options) => void note(`${name} plays${options?.mirror ? ' mirrored' : ''}`),
    stop: () => {},
    close() {
      service.lights.delete(name);
      void note(`${name} closes`);
    },
    on: (event, handler) => void (service.tell[`${name} ${event}`] = handler),
  };
}

const nameOf = (track: LocalTrack) => (track as Awaited<ReturnType<typeof openTrack>>).name;

const fake: VideoService = {
  createClient: () => ({
    setClientRole: async (role) => void note(role),
    async join(_, channelName, token, uid) {
      if (service.isJoined) throw Object.assign(new Error(), { code: 'INVALID_OPERATION' });
      const { leaves } = service;
      await note(`join ${channelName} ${token} ${uid}`);
      if (leaves !== service.leaves) throw Object.assign(new Error(), { code: 'OPERATION_ABORTED' });
      service.isJoined = true;
    },
    async leave() {
      service.isJoined = false;
      service.leaves += 1;
      void note('leave');
    },
    publish: async (track) => void (await note(`publish ${nameOf(track)}`)),
    unpublish: async (track) => void note(`unpublish ${nameOf(track)}`),
    subscribe: async (_, mediaType) => void note(`subscribe ${mediaType}`),
    unsubscribe: async () => {},
    on: (event: string, handler: never) => void (service.tell[event] = handler),
  }),
  setLogLevel() {},
  enableLogUpload() {},
  createMicrophoneAudioTrack: () => openTrack('microphone'),
  createCameraVideoTrack: ({ facingMode }) => openTrack(facingMode),
};

/** Tests put this module in the place of the one that loads the real service. */
export const loadVideoService = async () => fake;

export const stream = { artistId: 'lirel', channelName: 'c', token: 't' };
export const failure = (code: string) => Object.assign(new Error(code), { code });

/** An answer that comes when the test says so. */
export function later(to: string) {
  let answer = (_: unknown) => {};
  let refuse = (_: Error) => {};
  const waiting = new Promise((...given) => ([answer, refuse] = given));
  waiting.catch(() => {});
  service.answers.set(to, waiting);
  return { answer: () => act(async () => answer(undefined)), refuse: (code: string) => act(async () => refuse(failure(code))) };
}
