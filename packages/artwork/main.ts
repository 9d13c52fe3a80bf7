/**
 * Draws the pictures, films and sounds that are in the repository. Only for those who change them:
 * `npx tsx packages/artwork/main.ts [group ...]`, with Chromium and, for films and sounds, ffmpeg at hand.
 */
import { appIcons } from './brand.ts';
import { drawings } from './cards.ts';
import { animatedPictures, audio, damagedClip, drawClips, films } from './films.ts';
import { goods, items, plainItems, storeItems } from './items.ts';
import { papers } from './papers.ts';
import { people } from './people.ts';
import { writeReadme } from './readme.ts';
import { scenes } from './scenes.ts';
import { starlight, starlightBack } from './starlight.ts';
import { drawAll } from './studio.ts';
import { tenantPictures, vectors } from './tenant.ts';

/** In this order: gachas and collections show cards that were drawn before. */
const groups: Record<string, () => Promise<unknown>> = {
  icons: () => drawAll(appIcons),
  tenant: async () => [await vectors(), await drawAll(tenantPictures)],
  people: () => drawAll(people),
  starlight: () => drawAll([...starlight.flatMap(drawings), starlightBack]),
  items: () => drawAll(items.flatMap(drawings)),
  goods: () => drawAll(goods.flatMap(drawings)),
  plain: () => drawAll(plainItems.flatMap(drawings)),
  store: () => drawAll(storeItems.flatMap(drawings)),
  gachas: () => drawAll(scenes.gachas),
  collections: () => drawAll(scenes.collections),
  community: () => drawAll(scenes.community),
  wallpapers: () => drawAll(scenes.wallpapers),
  clips: async () => [await drawClips(), await damagedClip(), await animatedPictures()],
  audio,
  films,
  papers,
  readme: writeReadme,
};

const wanted = process.argv.slice(2);
for (const [name, run] of Object.entries(groups)) {
  if (wanted.length && !wanted.includes(name)) continue;
  await run();
  console.log(`${name}: done`);
}
