import { EnvironmentConfig } from '../config/EnvironmentConfig';

/**
 * Cache of theme documents (colours and images of a tenant or an artist), by their path in the file storage. Failed requests are
 * removed, to be tried again.
 */
const documents = new Map<string, Promise<unknown>>();

async function fetchDocument(path: string): Promise<unknown> {
  const response = await fetch(EnvironmentConfig.appStorageUrl + path);
  // Without a document there is nothing to restyle.
  if (response.status === 404) return {};
  if (!response.ok) throw new Error(`${path}: ${response.status}`);
  return response.json();
}

export function loadThemeDocument(path: string) {
  const cached = documents.get(path);
  if (cached) return cached;
  const document = fetchDocument(path);
  documents.set(path, document);
  document.catch(() => documents.delete(path));
  return document;
}
