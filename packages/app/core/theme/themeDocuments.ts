import { EnvironmentConfig } from '../config/EnvironmentConfig';

/**
 * Documents with a tenant's or an artist's colours and pictures, by their path in the storage. A failed one is asked for again.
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
  const known = documents.get(path);
  if (known) return known;
  const document = fetchDocument(path);
  documents.set(path, document);
  document.catch(() => documents.delete(path));
  return document;
}
