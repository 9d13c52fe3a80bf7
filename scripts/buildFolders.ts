import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Every build contains this file, by which its folder is recognised. */
export const licences = 'licenses.md';

function filesIn(path: string) {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  const entries = readdirSync(path, { recursive: true, withFileTypes: true });
  return entries.filter((entry) => !entry.isDirectory()).map(({ name }) => name);
}

/** Finds output folders that hold anything but an earlier build, such as another site: a build empties them first. */
export function findFolderErrors(folder: string, mapFolder: string) {
  const isForeign = !existsSync(join(folder, licences)) && filesIn(folder).length > 0;
  const areMapsForeign = filesIn(mapFolder).some((name) => !name.endsWith('.map'));
  return [...(isForeign ? [folder] : []), ...(areMapsForeign ? [mapFolder] : [])].map(
    (path) => `${path} would be emptied, and holds what no build has made: name another OUT_DIR, or empty it yourself`,
  );
}
