/*
 * Assembles the platform: opens the stored world, puts the HTTP services, two WebSocket servers
 * and the client on one port, and hands back the address with a way to stop. A request is wrapped
 * in a `Call` and goes to the service whose path prefix matches, or to the client if there is
 * none. Whatever they throw is turned into an answer in one place. An ending, by signal or by
 * `close`, saves the world first and then lets go of the process or the port.
 */
import { ADDRCONFIG } from 'node:dns';
import { lookup } from 'node:dns/promises';
import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { controlService } from './control.ts';
import { createGraphqlService } from './graphql/service.ts';
import { BodyTooLarge, Call, type Service } from './http/call.ts';
import { applyIntercept } from './http/intercepts.ts';
import { consentPage } from './identity/consent.ts';
import { identityService } from './identity/service.ts';
import { cardService } from './outside/cardService.ts';
import { chainService } from './outside/chainService.ts';
import { imageService } from './outside/imageService.ts';
import { licenceService } from './outside/licenceService.ts';
import { mapService } from './outside/mapService.ts';
import { postalCodeService } from './outside/postalCodes.ts';
import { relayService } from './outside/relayService.ts';
import { revenueFileService } from './outside/revenueFiles.ts';
import { analyticsConfigService, installationService, remoteConfigService } from './outside/services.ts';
import { followShortLink, shortLinkService } from './outside/shortLinks.ts';
import { storeService } from './outside/storeService.ts';
import { videoChannels } from './outside/videoChannels.ts';
import { videoPlayer } from './outside/videoPlayer.ts';
import { videoService } from './outside/videoService.ts';
import { walletService } from './outside/walletService.ts';
import { pageService } from './pages/service.ts';
import { searchService } from './search/service.ts';
import { storageService } from './storage/service.ts';
import { uploadService } from './storage/uploads.ts';
import { openWorld, saveNow } from './world/world.ts';

export { injectLocalScripts } from './outside/localScripts.ts';

/**
 * `next` is for a request that the client can't answer either; here it sends a 404.
 */
type Client = (request: IncomingMessage, response: ServerResponse, next: () => void) => unknown;

interface PlatformOptions {
  /**
   * With 0 the system chooses a free port, which the returned `url` then contains.
   */
  port: number;
  host: string;
  /** Handles every request that no service takes. */
  client: Client;
}

/** Starts all services and the client on one port. */
export async function startPlatform({ port, host, client }: PlatformOptions) {
  // Gives back the function that ends the saving, which `close` needs.
  const stopSaving = openWorld();
  const graphql = createGraphqlService();

  /** By path prefix. */
  const services: [string, Service][] = [
    ['/graphql', graphql.answer],
    ['/identitytoolkit.googleapis.com/', withIntercepts(identityService)],
    ['/securetoken.googleapis.com/', withIntercepts(identityService)],
    ['/emulator/auth/handler', consentPage],
    ['/v0/b/', uploadService],
    ['/storage/', storageService],
    ['/v1/projects/', remoteConfigService],
    ['/firebaseinstallations.googleapis.com/', installationService],
    ['/firebase.googleapis.com/', analyticsConfigService],
    ['/map-service/', mapService],
    ['/video-player', videoPlayer],
    ['/link-service/', shortLinkService],
    ['/links', followShortLink],
    ['/search-service/', searchService],
    ['/card-service/', cardService],
    ['/store-service/', storeService],
    ['/video-service', videoService],
    ['/postal-codes/', postalCodeService],
    ['/image-service/', imageService],
    ['/revenue-files/', revenueFileService],
    ['/chain/', chainService],
    ['/wallet-service/', walletService],
    ['/functions/drm/clearkey', licenceService],
    ['/functions/relay', relayService],
    ['/pages/', pageService],
    ['/__platform/', controlService],
  ];

  const server = createServer(async (request, response) => {
    const call = new Call(request, response);
    // The first match in the order of the table wins, so a prefix that begins with another one has
    // to stand before it.
    const service = services.find(([start]) => call.path.startsWith(start))?.[1];
    try {
      // Without `await`, a rejected promise would miss the `catch` below and the request would
      // stay unanswered.
      if (service) await service(call);
      else await client(request, response, () => call.send(404, 'text/plain', 'Not found'));
    } catch (error) {
      // `JSON.parse` throws this for a malformed body, so it counts as the caller's mistake and
      // not as a failure of the platform.
      if (error instanceof SyntaxError) return call.send(400, 'text/plain; charset=utf-8', error.message);
      if (error instanceof BodyTooLarge) return call.send(413, 'text/plain', 'Too large');
      console.error(`${call.method} ${call.path}:`, error);
      // Once the headers are out, no other status can be sent.
      if (response.headersSent) call.drop();
      else call.send(500, 'text/plain; charset=utf-8', 'The platform failed; see its console.');
    }
  });

  // Used twice: to find the server for an upgrade, and to end the open connections in `close`.
  const sockets = { '/graphql': graphql.sockets, '/video-service': videoChannels };

  server.on('upgrade', (request, socket, head) => {
    // No other path has a WebSocket: Vite's hot reload uses a port of its own.
    const socketServer = Object.entries(sockets).find(([start]) => request.url?.startsWith(start))?.[1];
    // A WebSocket server that is handed its upgrades this way doesn't announce the connection by
    // itself, hence the `emit`.
    socketServer?.handleUpgrade(request, socket, head, (webSocket) => socketServer.emit('connection', webSocket, request));
  });

  // With the hint that Node sets for requests alone: in Docker, "localhost" would else be ::1 here and 127.0.0.1 for them.
  const { address } = await lookup(host, { hints: process.platform === 'win32' ? 0 : ADDRCONFIG });
  // Settles with whichever comes first, so a port that is already in use rejects `startPlatform`
  // instead of ending the process.
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, address, resolve);
  });
  const bound = server.address();
  const url = `http://${host === '0.0.0.0' ? 'localhost' : host}:${typeof bound === 'object' ? bound?.port : port}`;

  function end() {
    // `process.exit` waits for no pending work, so the save has to come before it.
    saveNow();
    process.exit(0);
  }
  // Named rather than inline, so that `close` can take the same function off again.
  process.once('SIGTERM', end).once('SIGINT', end);

  return {
    url,
    async close() {
      // The order matters: the signal handlers go first, then the regular saving ends before the
      // last save. WebSockets are terminated one by one because `closeAllConnections` leaves
      // upgraded connections alone, and `server.close` would wait for them.
      process.off('SIGTERM', end).off('SIGINT', end);
      stopSaving();
      saveNow();
      for (const { clients } of Object.values(sockets)) for (const socket of clients) socket.terminate();
      server.closeAllConnections();
      await new Promise((resolve) => server.close(resolve));
    },
  };
}

/** Lets test control delay, refuse or lose the calls of a service. */
function withIntercepts(service: Service): Service {
  return async (call) => {
    // The last part of the path names the call:
    // "/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword" gives
    // "accounts:signInWithPassword". If `applyIntercept` returns false, the service never sees the
    // call.
    if (await applyIntercept(call, call.path.split('/').pop() ?? '')) await service(call);
  };
}
