import { createReadStream, existsSync, statSync } from 'node:fs';
import { extname } from 'node:path';
import { pipeline } from 'node:stream';
import type { Call } from '../http/call.ts';

const contentTypes: Record<string, string> = {
  '.json': 'application/json; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.jpeg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.apng': 'image/apng',
  '.mp4': 'video/mp4',
  '.m4s': 'video/iso.segment',
  '.mpd': 'application/dash+xml',
  '.m3u8': 'application/vnd.apple.mpegurl',
  '.mp3': 'audio/mpeg',
  '.m4a': 'audio/mp4',
  '.wav': 'audio/wav',
  '.pdf': 'application/pdf',
  '.txt': 'text/plain; charset=utf-8',
  '.js': 'text/javascript',
};

/** The first and last byte that a `Range` header requests; "all" without a usable range, "none" beyond the end of the file. */
export function readRange(header: string | undefined, size: number): [number, number] | 'all' | 'none' {
  const [, first, last] = /^bytes=(\d*)-(\d*)$/.exec(header ?? '') ?? [];
  if (first === undefined || last === undefined || (first === '' && last === '')) return 'all';
  const start = first === '' ? Math.max(size - Number(last), 0) : Number(first);
  const end = first === '' || last === '' ? size - 1 : Math.min(Number(last), size - 1);
  return start > end || start >= size ? 'none' : [start, end];
}

/** Sends a file, or the byte range that a media player requests. Returns false if there is no such file. */
export function sendFile(
  call: Call,
  file: string,
  contentType = contentTypes[extname(file).toLowerCase()] ?? 'application/octet-stream',
) {
  if (!existsSync(file) || !statSync(file).isFile()) return false;
  const { size, mtimeMs } = statSync(file);
  const range = readRange(call.header('range'), size);
  const etag = `"${size.toString(16)}-${Math.trunc(mtimeMs).toString(16)}"`;
  const common = {
    'Content-Type': contentType,
    'Accept-Ranges': 'bytes',
    'Access-Control-Allow-Origin': '*',
    'Cache-Control': 'no-cache',
    // Uploaded files are shown, but no script in them runs.
    'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'; sandbox",
    'X-Content-Type-Options': 'nosniff',
    ETag: etag,
  };
  const { response } = call;
  if (range === 'none') {
    response.writeHead(416, { ...common, 'Content-Range': `bytes */${size}` }).end();
    return true;
  }
  if (range === 'all' && call.header('if-none-match') === etag) {
    response.writeHead(304, common).end();
    return true;
  }
  const [start, end] = range === 'all' ? [0, size - 1] : range;
  response.writeHead(range === 'all' ? 200 : 206, {
    ...common,
    'Content-Length': size === 0 ? 0 : end - start + 1,
    ...(range !== 'all' && { 'Content-Range': `bytes ${start}-${end}/${size}` }),
  });
  if (call.method === 'HEAD' || size === 0) response.end();
  // Players close the connection when they have enough; that is no error.
  else pipeline(createReadStream(file, { start, end }), response, () => {});
  return true;
}
