import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';

export class BodyTooLarge extends Error {}

const loopback = /^(::1|127\.|::ffff:127\.)/;
const localNames = /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/;

/** The origin in the browser's address bar. A reverse proxy may stand between, as in cloud workspaces, and handle TLS. */
export function readOrigin({ headers }: IncomingMessage) {
  const scheme = headers['x-forwarded-proto'] === 'https' ? 'https' : 'http';
  return `${scheme}://${headers['x-forwarded-host'] ?? headers.host ?? 'localhost'}`;
}

/** An HTTP request and its response, with the helpers that every service needs. */
export class Call {
  readonly url: URL;
  /** Decoded; a malformed escape stays as it is. */
  readonly path: string;
  readonly method: string;

  constructor(
    readonly request: IncomingMessage,
    readonly response: ServerResponse,
  ) {
    this.method = request.method ?? 'GET';
    const address = readOrigin(request) + (request.url ?? '/');
    this.url = new URL(URL.canParse(address) ? address : 'http://localhost/');
    try {
      this.path = decodeURIComponent(this.url.pathname);
    } catch {
      this.path = this.url.pathname;
    }
  }

  get origin() {
    return this.url.origin;
  }

  /** Whether the request comes from this machine, and not from a foreign page in its browser. */
  get isLocal() {
    const { headers, socket } = this.request;
    const fromHere = loopback.test(socket.remoteAddress ?? '') && localNames.test(headers.host ?? '');
    return fromHere && headers['sec-fetch-site'] !== 'cross-site';
  }

  header(name: string) {
    const value = this.request.headers[name.toLowerCase()];
    return Array.isArray(value) ? value[0] : value;
  }

  async body(limit = 10 * 1024 * 1024): Promise<Buffer> {
    const chunks: Buffer[] = [];
    let size = 0;
    for await (const chunk of this.request as AsyncIterable<Buffer>) {
      size += chunk.length;
      if (size > limit) throw new BodyTooLarge();
      chunks.push(chunk);
    }
    return Buffer.concat(chunks);
  }

  async json(): Promise<Record<string, unknown>> {
    const text = (await this.body()).toString();
    const value: unknown = text ? JSON.parse(text) : {};
    return value && typeof value === 'object' ? (value as Record<string, unknown>) : {};
  }

  send(status: number, contentType: string, body: string | Buffer, headers: Record<string, string> = {}) {
    if (this.response.destroyed) return;
    // Compressed as on real hosts, or measurements on a slow connection would be wrong.
    const isCompressed = /text|json|xml/.test(contentType) && /\bgzip\b/.test(this.header('accept-encoding') ?? '');
    const encoding = isCompressed && { 'Content-Encoding': 'gzip', Vary: 'Accept-Encoding' };
    this.response.writeHead(status, { 'Content-Type': contentType, 'Cache-Control': 'no-store', ...encoding, ...headers });
    this.response.end(this.method === 'HEAD' ? undefined : isCompressed ? gzipSync(body) : body);
  }

  sendJson(value: unknown, status = 200, headers: Record<string, string> = {}) {
    this.send(status, 'application/json; charset=utf-8', JSON.stringify(value), headers);
  }

  sendHtml(html: string, status = 200) {
    this.send(status, 'text/html; charset=utf-8', html);
  }

  /** Simulates a lost response: it begins, then the connection closes. If nothing were sent at all, browsers would retry. */
  drop() {
    const { response } = this;
    if (response.writableEnded) return this.hangUp();
    if (!response.headersSent) response.writeHead(200);
    response.write(' ', () => this.hangUp());
  }

  /** Closes the connection without a response. */
  hangUp() {
    this.request.socket.destroy();
  }
}

export type Service = (call: Call) => Promise<void> | void;
