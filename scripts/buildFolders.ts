import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';

/** Each build has this file, which tells its folder from any other. */
export const licences = 'licenses.md';

function filesIn(path: string) {
  if (!existsSync(path)) return [];
  if (!statSync(path).isDirectory()) return [path];
  const entries = readdirSync(path, { recursive: true, withFileTypes: true });
  return entries.filter((entry) => !entry.isDirectory()).map(({ name }) => name);
}

/** A build empties its folders first. Names those that hold anything but an earlier build, such as another site. */
export function findFolderErrors(folder: string, mapFolder: string) {
  const isForeign = !existsSync(join(folder, licences)) && filesIn(folder).length > 0;
  const areMapsForeign = filesIn(mapFolder).some((name) => !name.endsWith('.map'));
  return [...(isForeign ? [folder] : []), ...(areMapsForeign ? [mapFolder] : [])].map(
    (path) => `${path} would be emptied, and holds what no build has made: name another OUT_DIR, or empty it yourself`,
  );
}
