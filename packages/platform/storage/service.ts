import { existsSync, readFileSync } from 'node:fs';
import { join, resolve, sep } from 'node:path';
import { findTenant, root } from '../../../scripts/buildInput.ts';
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import { artistThemes, tenantThemes } from '../world/themes.ts';
import { drawPortrait } from './portrait.ts';
import { sendFile } from './sendFile.ts';
import { sendUpload } from './uploads.ts';

const files = resolve(import.meta.dirname, '../files');
const themeType = 'application/json; charset=utf-8';

/** Finds a file on the disk: a tenant's in its own folder, others in `files/`. Returns "" for a path that leads out of these. */
function locate(path: string) {
  const [, tenant, own] = /^apps\/(?!common\/)(\w[\w.-]*)\/(.+)$/.exec(path) ?? [];
  const folder = tenant ? join(root, 'tenants', tenant, 'storage') : files;
  const file = resolve(folder, own ?? path);
  return file.startsWith(folder + sep) ? file : '';
}

function sendTheme(call: Call, path: string) {
  const file = locate(path);
  // Not cached by browsers, unlike images: a changed colour has to show at once.
  if (existsSync(file)) return call.send(200, themeType, readFileSync(file));
  const [, artistId] = /^apps\/[^/]+\/(?:artists\/([^/]+)\/)?theme\.json$/.exec(path) ?? [];
  const theme = artistId ? (artistThemes.get(artistId) ?? {}) : tenantThemes.get('theme');
  if (!theme) return call.send(404, 'text/plain', 'Not found');
  // A record of test control may hold a text that is no JSON at all.
  const { id: _id, text, ...document } = theme as { id?: string; text?: string };
  return call.send(200, themeType, text ?? JSON.stringify(document));
}

/** Falls back to the demo tenant's image where a tenant, such as a new one, has none of its own. */
const withDemoFallback = (path: string) =>
  existsSync(locate(path)) ? path : path.replace(/^apps\/(?!common\/)[^/]+/, 'apps/velmiranoste');

/** In a build with the light theme, images behind a text have to be bright: "X.light.jpg" replaces "X.jpg" if it exists. */
function preferLightVariant(path: string) {
  const bright = path.replace(/(\.\w+)$/, '.light$1');
  return !findTenant().theme.dark && existsSync(locate(bright)) ? bright : path;
}

/** The card service spells this brand in two ways. Its logo is one file, since many disks ignore case in file names. */
const normalizeCardLogo = (path: string) => path.replace('/MasterCard_logo', '/Mastercard_logo');

/** The public half of the file storage: "/storage/…". */
export async function storageService(call: Call) {
  const path = call.path.slice('/storage/'.length);
  // Test control may name a tenant's file by its path in the tenant's folder.
  if (!(await applyIntercept(call, call.path, path, path.replace(/^apps\/[^/]+\//, '')))) return;
  if (path.endsWith('theme.json')) return sendTheme(call, path);
  const [, person] = /^people\/([\w-]+?)(?:_normal)?\.svg$/.exec(path) ?? [];
  if (person) return call.send(200, 'image/svg+xml', drawPortrait(person), { 'Cache-Control': 'max-age=3600' });
  const sent = path.startsWith('uploads/')
    ? sendUpload(call, path.slice(8))
    : sendFile(call, locate(preferLightVariant(withDemoFallback(normalizeCardLogo(path)))));
  if (!sent) call.send(404, 'text/plain', 'Not found');
}

/** The sizes of an image in the storage. "card.jpg" may have "card.medium.jpg" and "card.small.jpg" beside it. */
export function picture(address: string | null | undefined) {
  if (!address) return null;
  const size = (name: string) => {
    const other = address.replace(/(\.\w+)$/, `.${name}$1`);
    return existsSync(join(files, other.replace(/^\/storage\//, ''))) ? other : address;
  };
  return { uri: address, path: address.replace(/^\/storage\//, ''), mediumUri: size('medium'), smallUri: size('small') };
}
