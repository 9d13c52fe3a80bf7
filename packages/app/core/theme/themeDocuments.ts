import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { browserPrefix } from '../storage/preferences';

const { applicationType, artistId } = EnvironmentConfig;

export const tenantThemePath = 'theme.json';
export const getArtistThemePath = (id: string) => `artists/${encodeURIComponent(id)}/theme.json`;

/**
 * Also stored on the device, so that the first frame has the right colours. Other artists' documents aren't: on phones,
 * `localStorage` outlives a sign-out, and they would tell whose pages somebody has opened.
 */
const storedPaths = applicationType === 'standalone' ? [tenantThemePath, getArtistThemePath(artistId)] : [tenantThemePath];

/**
 * Cache of theme documents (colours and images of a tenant or an artist), by their path in the file storage. Failed requests are
 * removed, to be tried again.
 */
const documents = new Map<string, Promise<unknown>>();

/** The document as the last visit found it, or null. */
export function getStoredThemeDocument(path: string): unknown {
  try {
    return JSON.parse(localStorage.getItem(browserPrefix + path) ?? 'null');
  } catch {
    return null;
  }
}

function storeDocument(path: string, document: unknown) {
  try {
    localStorage.setItem(browserPrefix + path, JSON.stringify(document));
  } catch {
    // Then the next start begins with the built-in colours.
  }
}

async function fetchDocument(path: string) {
  const response = await fetch(EnvironmentConfig.appStorageUrl + path);
  // Many storages answer with 403 when a file is missing.
  if (!response.ok && ![403, 404].includes(response.status)) throw new Error(`${path}: ${response.status}`);
  // Without a document there is nothing to restyle.
  const document: unknown = response.ok ? await response.json() : {};
  if (storedPaths.includes(path)) storeDocument(path, document);
  return document;
}

export function loadThemeDocument(path: string) {
  const cached = documents.get(path);
  if (cached) return cached;
  const document = fetchDocument(path);
  documents.set(path, document);
  document.catch(() => documents.delete(path));
  return document;
}
