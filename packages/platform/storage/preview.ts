import { existsSync, readFileSync } from 'node:fs';
import { join, resolve } from 'node:path';

const files = resolve(import.meta.dirname, '../files');

const plain =
  '<svg xmlns="http://www.w3.org/2000/svg" width="24" height="16"><linearGradient id="a" x2="1" y2="1"><stop stop-color="#5b5870"/><stop offset="1" stop-color="#a3949c"/></linearGradient><path fill="url(#a)" d="M0 0h24v16H0z"/></svg>';

const asDataUrl = (type: string, bytes: Buffer) => `data:${type};base64,${bytes.toString('base64')}`;

/**
 * A placeholder of a few coarse pixels for an image that the viewer may not see. It is a data URL, since a URL in the storage
 * would reveal the original's.
 */
export function preview(address: string | undefined) {
  const small = join(files, (address ?? '').replace(/^\/storage\//, '').replace(/\.\w+$/, '.preview.webp'));
  return existsSync(small) ? asDataUrl('image/webp', readFileSync(small)) : asDataUrl('image/svg+xml', Buffer.from(plain));
}
