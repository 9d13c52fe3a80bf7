/*
 * Walks the folder of demo files and turns what lies there into a Markdown table of address,
 * meaning and size. The meaning comes from an ordered list of patterns in which the first match
 * wins: exact names built from the card and gacha lists, then special cases, then whole folders. A
 * new special case has to stand above any wider pattern that also fits it, as people/user- stands
 * above people/. Because names and sizes are read from disk, the pictures have to be written
 * before the table.
 */
import { readdirSync, statSync } from 'node:fs';
import { join, relative, resolve } from 'node:path';
import { root } from '../../scripts/buildInput.ts';
import { keys } from './films.ts';
import { goods, items, plainItems, storeItems } from './items.ts';
import { files, gachas } from './scenes.ts';
import { starlight } from './starlight.ts';
import { keep } from './studio.ts';

/**
 * Wording for the table, looked up by a card's rarity. A further rarity needs its entry here, or
 * the row would say "undefined".
 */
const rarities = { common: 'common', rare: 'rare', superrare: 'super rare' };

/** What a file shows: the first rule that fits its address. */
const shows: [RegExp, string][] = [
  ...[...starlight, ...items, ...plainItems, ...storeItems, ...goods].flatMap((card): [RegExp, string][] => [
    [new RegExp(`^items/${card.name}\\.webp$`), `card "${card.title}", ${rarities[card.rarity]}${card.square ? ', square' : ''}`],
    [new RegExp(`^items/${card.name}-back\\.webp$`), 'its back'],
  ]),
  ...gachas.map(({ name, title }): [RegExp, string] => [new RegExp(`^gachas/${name}\\.webp$`), `key visual "${title}"`]),
  [/^items\/starlight-back/, 'the common back of the ten cards before it'],
  [/^collections\/more-/, 'a collection without characters of its own'],
  [/^collections\//, 'picture of this collection, for card and header'],
  [/^people\/user-/, 'portrait of this demo account'],
  [/^people\/staff/, 'the operator, for official posts'],
  [/^people\//, 'portrait of a fan'],
  [/^artists\/artist-1/, "Lirel, the tenant's artist"],
  [/^artists\//, 'a further artist, for builds with several'],
  [/^avatars\//, 'the singer on a transparent ground, to stand before a wallpaper'],
  [/^wallpapers\//, 'wallpaper of the fan profile'],
  [/^tickets\/standard/, 'gacha ticket (`thumbnails.standard`)'],
  [/^tickets\/reward/, 'gacha ticket as a reward (`thumbnails.reward`)'],
  [/^posts\//, 'photo of a post or comment'],
  [/^campaigns\//, 'picture of an event or campaign, with its title'],
  [/^lives\//, 'cover of a live stream, upright'],
  [/^banners\//, 'banner for the top of a home screen'],
  [/^missions\//, 'picture of a mission'],
  [/^channels\//, 'picture of a community channel'],
  [/^animations\/starlight-/, 'draw animation of 3 s, the showcase'],
  [/^animations\/colours-/, 'draw animation of 3 s, named and coloured: blue, gold, green, red'],
  [/^animations\/fireworks/, 'animated PNG of 2 s that ends'],
  [/^animations\/endless/, 'animated PNG that repeats for ever'],
  [/^animations\/damaged/, 'no browser can play it'],
  [/^media\/film\.mp4/, 'film of 12 s with sound'],
  [/^media\/film-encrypted\.mpd/, `encrypted film of 12 s; key id \`${keys.film.keyId}\`, key \`${keys.film.key}\``],
  [/^media\/song-encrypted\.mpd/, `encrypted song of 14 s; key id \`${keys.song.keyId}\`, key \`${keys.song.key}\``],
  [/^media\/.*-encrypted-/, 'its stream'],
  [/^media\/melody/, 'song of 16 s'],
  [/^media\/night/, 'quiet sounds of 16 s, for a wallpaper'],
  [/^media\/voice/, "the singer's voice, 3 s, for an avatar"],
  [/^media\/magazine/, "seven pages; the font of the sixth isn't in the file"],
  [/^media\/letter/, 'one page'],
  [/^media\/damaged/, 'no reader can open it'],
  [/artist-1\/background\.light/, 'the same for the build in the light theme'],
  [/artist-1\/background/, "calm ground behind the artist's screens"],
  [/login_background/, 'welcome screen, background'],
  [/login_foreground/, 'welcome screen, the name before it'],
  [/artist_explanation/, 'artist registration'],
  [/Tutorial/, 'tutorial page'],
  [/og\.png/, 'picture for shared links'],
  [/creditcard\//, 'payment card, by brand'],
  [/info\/artistTrade/, 'how to trade'],
  [/info\/TradeRequest/, 'introduction of trade requests'],
  [/info\/thread/, 'how to enjoy the community'],
  [/rarity\//, 'sign of a rarity'],
  [/clearStamp/, 'stamp on a collected day'],
  [/bonus\//, 'login bonus'],
  [/console\//, 'artist console'],
  [/nft\/metaMask/, 'outside wallet'],
  [/nft\//, 'coin of this chain'],
  [/requestPermission/, 'asking for notifications'],
  [/images\/loading/, 'shown while loading'],
  [/images\/icon/, "the app's icon"],
];

/**
 * A file that fits no pattern still gets its row, with the middle cell empty, so a gap in the list
 * shows up in the table and doesn't stop the run.
 */
export async function writeReadme() {
  const folder = resolve(root, files);
  // Goes down through the subfolders and returns one flat list of files. The paths still begin
  // with the starting folder, which is why they are made relative afterwards. If the folder
  // doesn't exist, readdirSync throws before anything is written.
  const walk = (path: string): string[] =>
    readdirSync(path, { withFileTypes: true }).flatMap((entry) =>
      entry.isDirectory() ? walk(join(path, entry.name)) : [join(path, entry.name)],
    );
  // Backslashes become slashes first, because the patterns below are written with slashes. The
  // filter drops the smaller copies of a picture and the README itself, whose size would otherwise
  // depend on the previous run. Sizes are rounded up, so 1025 bytes count as 2 KB, and the numeric
  // order puts a name ending in 2 before one ending in 10.
  const rows = walk(folder)
    .map((file) => ({ address: relative(folder, file).replaceAll('\\', '/'), size: Math.ceil(statSync(file).size / 1024) }))
    .filter(({ address }) => !/README|\.(small|medium|preview)\./.test(address))
    .sort((a, b) => a.address.localeCompare(b.address, 'en', { numeric: true }))
    .map(({ address, size }) => `| \`${address}\` | ${shows.find(([rule]) => rule.test(address))?.[1] ?? ''} | ${size} KB |`);
  // Titles and meanings enter the cells as they are, so they have to do without a vertical bar,
  // which would split the row.
  await keep(
    `${files}/README.md`,
    `# Files of the demo world

Served under \`/storage/\`. All of it is our own work, drawn by \`packages/artwork/\`; nothing there is needed to build, start or test the project. Many pictures have a \`.small\` and some a \`.medium\` size beside them ("card.small.webp"), which the platform finds by itself. This list is written by \`npx tsx packages/artwork/main.ts readme\`.

| address | shows | size |
|---|---|---|
${rows.join('\n')}
`,
  );
}
