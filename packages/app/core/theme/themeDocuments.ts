import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** Colours and pictures from outside, by their path in the tenant's storage. What failed is asked for again. */
const documents = new Map<string, Promise<unknown>>();

async function fetchDocument(path: string): Promise<unknown> {
  const response = await fetch(EnvironmentConfig.appStorageUrl + path);
  // No document is an answer too: nothing to restyle.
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
