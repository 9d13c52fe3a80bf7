/*
 * Runs the contest features against a real platform that is started once and reset before each
 * test. An entry takes the whole path of a client: read the templates, have the image service
 * render them, register the picture as a resource, then enter with the resulting cards. Records
 * and time are changed through `platform.control`, so a refusal can be provoked without waiting
 * for a deadline.
 */
import { readFileSync } from 'node:fs';
import { afterAll, beforeAll, beforeEach, expect, test } from 'vitest';
import { startForTest } from '../testing/startForTest.ts';

let platform: Awaited<ReturnType<typeof startForTest>>;
let artist: Awaited<ReturnType<typeof platform.signIn>>;
beforeAll(async () => {
  platform = await startForTest();
});
// Signing in after the reset gives each test a session made in the fresh state, not one left from
// the test before.
beforeEach(async () => {
  await platform.control('reset');
  artist = await platform.signIn('artist');
});
afterAll(() => platform.close());

const template = '{ templateId templateFormatName overrideElements { elementName type value } }';

async function readTemplates(id: string) {
  const { campaign } = await artist(
    `{ campaign(code: "${id}") { imageTemplates(artistId: "artist-1") { items { rarity front ${template} back ${template} } } } }`,
  );
  return campaign.imageTemplates.items;
}

/**
 * Returns the URL of the image, or the status code as a string, so that a test can compare a
 * refusal with '400' directly.
 */
async function generate(templateId: string, elements: object): Promise<string> {
  const answer = await fetch(`${platform.url}/image-service/banner-builder/${templateId}/generate`, {
    method: 'POST',
    body: JSON.stringify({ template_format_name: 'card', elements }),
  });
  return answer.ok ? (await answer.json()).image.url : String(answer.status);
}

/**
 * The type is only declared, so any text can stand for a picture, as 'front' does in `makeCard`.
 */
const photo = (type: string, content: string | Buffer) => ({
  picture: { image_encoded: `data:${type};base64,${Buffer.from(content).toString('base64')}` },
});

/** A card whose images the image service has rendered. */
async function makeCard({ rarity, front }: { rarity: string; front: { templateId: string } }) {
  const url = await generate(front.templateId, photo('image/png', 'front'));
  const { createResource } = await artist('mutation ($it: String!) { createResource(filePath: $it, name: "x") { id } }', {
    it: url,
  });
  return {
    type: 'wallpaper',
    rarity,
    thumbnail: url,
    thumbnailBack: url,
    wallpaperResources: { wallpaperResourceId: createResource.id },
  };
}

/**
 * The default for `ask` is evaluated at each call, so it is the artist whom `beforeEach` has just
 * signed in.
 */
const enter = (id: string, items: object, ask = artist) =>
  ask('mutation ($id: ID!, $inputs: CampaignEntryInput!) { entryCampaign(id: $id, inputs: $inputs) { isEntry } }', {
    id,
    inputs: { artistId: 'artist-1', items },
  });

const refusal = (errorCode: string) => ({ extensions: { errorCode, userMessage: expect.any(String) } });

test('an artist enters once, in time, with a picture and exactly the cards asked for', async () => {
  const templates = await readTemplates('contest-two');
  // Templates come in the order superrare, rare, common. Dropping the first leaves the two
  // rarities that this contest asks for.
  const [rare, common] = await Promise.all(templates.slice(1).map(makeCard));
  const cards = { rare: [rare], common: [common] };

  // The common card is missing, so the counts differ from the condition.
  await expect(enter('contest-two', { rare: [rare] })).rejects.toMatchObject(refusal('ENTRY_CARDS'));
  // Here the counts are right, but each card lies under the other's rarity.
  await expect(enter('contest-two', { rare: [common], common: [rare] })).rejects.toMatchObject(refusal('ENTRY_CARDS'));
  // The resource is still the artist's own; just the thumbnail's address is foreign, so this gets
  // past the check of the resource and fails at the file.
  const foreign = { ...common, thumbnail: 'https://example.com/x.png' };
  await expect(enter('contest-two', { ...cards, common: [foreign] })).rejects.toMatchObject(refusal('BAD_USER_INPUT'));
  await platform.control('records', { type: 'Artist', id: 'artist-1', set: { avatar: null } });
  await expect(enter('contest-two', cards)).rejects.toMatchObject(refusal('ENTRY_NOPICTURE'));
  // The avatar has to be back before the next entry, which is meant to succeed.
  await platform.control('records', { type: 'Artist', id: 'artist-1', set: { avatar: '/storage/artists/artist-1.webp' } });

  expect((await enter('contest-two', cards)).entryCampaign).toEqual({ isEntry: true });
  await expect(enter('contest-two', cards)).rejects.toMatchObject(refusal('ENTRY_TWICE'));
  // Moves the clock on by eight days, past the start of the other contest. Another one is needed
  // because an earlier entry is noticed before lateness, so `contest-two` would answer ENTRY_TWICE
  // again.
  await platform.control('clock', { advanceMs: 8 * 86_400_000 });
  await expect(enter('contest-six', cards)).rejects.toMatchObject(refusal('ENTRY_LATE'));
});

test('the image service shows texts as they are and photos of every kind, for templates that it knows', async () => {
  const [{ front }] = await readTemplates('contest-six');
  const texts = { name: { payload: '<script>"R&B"' } };
  const heic = readFileSync(`${import.meta.dirname}/../testing/photo.heic`);
  // The HEIC photo is sent under a JPEG type, and the finished SVG must embed it as JPEG data.
  const url = await generate(front.templateId, { ...texts, ...photo('image/jpeg', heic) });
  const svg = await (await fetch(url)).text();
  expect(svg).toContain('&lt;script&gt;&quot;R&amp;B&quot;');
  expect(svg).toContain('href="data:image/jpeg;base64,/9j/');
  expect(await generate(front.templateId, photo('text/html', 'x'))).toBe('400');
  expect(await generate('made-up', texts)).toBe('404');
});

test('fans see a contest once it runs, and none of its templates', async () => {
  const fan = await platform.signIn('rich');
  const running = '{ organization { campaigns { edges { node { ... on Campaign { id } } } } } }';
  const ids = async () => (await fan(running)).organization.campaigns.edges.map(({ node }: { node: { id: string } }) => node.id);
  expect(await ids()).not.toContain('contest-in');
  // 90,000,000 ms are 25 hours, enough for this contest to have started.
  await platform.control('clock', { advanceMs: 90_000_000 });
  expect(await ids()).toContain('contest-in');
  // The templates are refused because of the account: the resolver demands an artist before it
  // looks at `artistId`.
  await expect(
    fan('{ campaign(code: "contest-six") { imageTemplates(artistId: "artist-1") { items { rarity } } } }'),
  ).rejects.toMatchObject(refusal('FORBIDDEN'));
});
