import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import packedChromium from '@sparticuz/chromium';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** The browser for tests: `CHROMIUM_PATH`, else an installed one, else the one that a package carries (Linux). */
export async function findBrowser() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const installed = names.flatMap((name) => folders.map((folder) => join(folder, name))).find((file) => existsSync(file));
  return process.env.CHROMIUM_PATH || installed || packedChromium.executablePath();
}
