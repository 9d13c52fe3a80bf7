import { requestAccessToken } from '../auth/getAccessToken';
import { chooseSource, type DRMSource } from './drmSources';
import { noPoster } from './noPoster';
import { playMedia } from './playMedia';

type Shaka = typeof import('shaka-player/dist/shaka-player.dash.js').default;

// Shaka, in the build for HLS or for DASH: each browser loads only the one it can use.
const loadShaka = async (type: string) =>
  type === 'application/x-mpegURL'
    ? ((await import('shaka-player/dist/shaka-player.hls.js')).default as unknown as Shaka)
    : (await import('shaka-player/dist/shaka-player.dash.js')).default;

interface DRMPlayer {
  /** Plays, pauses and seeks like any media element. */
  media: HTMLVideoElement;
  destroy: () => void;
}

/**
 * Creates a Shaka player in the container and loads an encrypted file into it, without playing it. A tap before it has loaded
 * counts, and after a failure the next one goes on where it stopped.
 */
export function createDRMPlayer(container: HTMLElement, source: DRMSource, onError: (error: unknown) => void): DRMPlayer {
  const { src, type, licences } = chooseSource(source);
  const media = document.createElement('video');
  media.playsInline = true;
  if (noPoster) media.poster = noPoster;
  media.style.cssText = 'display: block; width: 100%; height: 100%;';
  container.append(media);

  let player: InstanceType<Shaka['Player']> | undefined;
  let destroyed = false;
  let failed = false;
  let shouldPlay = false;
  /** Where the next try goes on, in seconds. WebKit resets the element's own time when loading fails. */
  let startTime = 0;

  function fail(error: unknown) {
    if (destroyed || failed) return;
    failed = true;
    // Unloading has already paused the element, without an event.
    shouldPlay = false;
    media.pause();
    onError(error);
  }

  async function open() {
    const shaka = await loadShaka(type);
    if (destroyed) return;
    shaka.polyfill.installAll();

    player = new shaka.Player();
    player.addEventListener('error', (event) => fail((event as unknown as { detail: unknown }).detail));
    const systems = Object.entries(licences);
    player.configure({
      // Apple's own HLS player supports every form of stream; Shaka would leave out the older one.
      streaming: { useNativeHlsForFairPlay: true },
      drm: {
        servers: Object.fromEntries(systems.map(([system, { licenseAcquisitionURL }]) => [system, licenseAcquisitionURL])),
        advanced: Object.fromEntries(
          systems.map(([system, { headers = {}, certificateURL = '' }]) => [
            system,
            { headers, serverCertificateUri: certificateURL },
          ]),
        ),
      },
    });
    // A manifest may name other servers, and whoever gets the token can act as the fan.
    const trusted = systems.flatMap(([, { licenseAcquisitionURL, certificateURL }]) => [licenseAcquisitionURL, certificateURL]);
    const { LICENSE, SERVER_CERTIFICATE } = shaka.net.NetworkingEngine.RequestType;
    player.getNetworkingEngine()?.registerRequestFilter(async (kind, request) => {
      if (kind !== LICENSE && kind !== SERVER_CERTIFICATE) return;
      if (!request.uris.every((address) => trusted.includes(address))) return;
      // Read for each request: a token from when the player was created may have expired.
      request.headers.Authorization = `Bearer ${await requestAccessToken()}`;
    });
    await player.attach(media);
    await player.load(src, startTime, type);
    // Retries for two minutes, longer than most tunnels take. Set earlier, a missing file would stay black that long.
    player.configure('streaming.retryParameters', { maxAttempts: 60, baseDelay: 2000, backoffFactor: 1 });
  }

  media.addEventListener('play', () => {
    shouldPlay = true;
    if (!failed) return;
    failed = false;
    void Promise.resolve(player?.destroy()).then(open).catch(fail);
  });
  // After a seek, `timeupdate` waits for the data: a song that ended in a tunnel would go on at its end.
  for (const event of ['timeupdate', 'seeking']) {
    media.addEventListener(event, () => {
      if (media.readyState > 0 && !media.error) startTime = media.currentTime;
    });
  }
  media.addEventListener('pause', () => {
    shouldPlay = false;
  });
  // Loading the source stops an element that the fan has already started.
  media.addEventListener('emptied', () => {
    if (shouldPlay && !destroyed) playMedia(media);
  });
  media.addEventListener('ended', () => {
    media.pause();
    media.currentTime = 0;
  });
  open().catch(fail);

  return {
    media,
    destroy() {
      destroyed = true;
      media.pause();
      media.remove();
      void player?.destroy();
    },
  };
}
