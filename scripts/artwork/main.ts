/**
 * Draws the pictures that are in the repository. Only for those who change them:
 * `npx tsx scripts/artwork/main.ts [group ...]`, with Chromium at hand.
 */
import { appIcons } from './brand.ts';
import { drawAll } from './studio.ts';

const groups: Record<string, () => Promise<unknown>> = {
  icons: () => drawAll(appIcons),
};

const wanted = process.argv.slice(2);
for (const [name, run] of Object.entries(groups)) {
  if (wanted.length && !wanted.includes(name)) continue;
  await run();
  console.log(`${name}: done`);
}
