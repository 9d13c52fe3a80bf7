/*
 * Lets artists look at campaigns, get image templates for their cards and enter before the
 * campaign starts. Reading a campaign's templates also saves them, filled with the artist's name
 * and picture, so that the image service can render them by id. The entry mutation then takes the
 * finished cards, compares them with the campaign's entry condition and stores a single entry
 * record. That record's id is built from campaign and artist, which is also how a second entry is
 * recognized.
 */
import { keepUpload } from '../storage/uploads.ts';
import { type Campaign, campaignEntries, campaigns, type EntryCard, entryId } from '../world/campaigns.ts';
import { now } from '../world/clock.ts';
import { type ImageTemplate, saveTemplate, type TemplateElement } from '../world/imageTemplates.ts';
import type { RarityId } from '../world/items.ts';
import { type Artist, artists } from '../world/people.ts';
import { uploadedResources } from '../world/uploadedResources.ts';
import { type Context, type Resolvers, viewerArtist } from './context.ts';
import { type PageInput, page } from './page.ts';
import { notAllowed, notFound, Refusal } from './refusal.ts';

interface EntryItem {
  type: string;
  rarity: string;
  thumbnail: string;
  thumbnailBack: string;
  resourceId?: string | null;
  wallpaperResources?: { wallpaperResourceId: string } | null;
}

/**
 * A rarity that is left out or null counts as no cards.
 */
interface EntryInput {
  artistId: string;
  items: Partial<Record<RarityId, EntryItem[] | null>>;
}

/**
 * This order is also that of the templates in the answer and of the cards in a stored entry.
 */
const rarities = ['superrare', 'rare', 'common'] as const;

const refusals = {
  late: { ja: 'エントリーの受付は終了しました。', en: 'Entries are closed.' },
  twice: { ja: 'すでにエントリーしています。', en: 'You have entered already.' },
  noPicture: { ja: 'プロフィール写真を登録してください。', en: 'Please register a profile photo.' },
  cards: { ja: '登録するカードの枚数が条件と異なります。', en: 'These are not the cards that are asked for.' },
};

/**
 * The error code comes from the key, so renaming a key changes what clients receive: `noPicture`
 * becomes ENTRY_NOPICTURE.
 */
const refuse = (reason: keyof typeof refusals) => new Refusal(refusals[reason], { errorCode: `ENTRY_${reason.toUpperCase()}` });

/**
 * Without an artist id, as for a guest, the answer is false.
 */
const hasEntered = (campaign: Campaign, artistId: string | undefined) =>
  !!artistId && !!campaignEntries.get(entryId(campaign.id, 'artist', artistId));

const text = (elementName: string, value: string): TemplateElement => ({ elementName, type: 'text', value });

/** A template as the API returns it. The default resolver adds the host to the URLs of its images. */
const templateRecord = ({ id, format, overrideElements }: ImageTemplate) => ({
  templateId: id,
  templateFormatName: format,
  overrideElements,
});

/**
 * The purpose tells an artist's templates apart across campaigns, sides and rarities: campaign
 * `c1` gives `c1:front:rare` or `c1:gacha`.
 */
function saveTemplates({ id, title, entryCondition }: Campaign, { id: artistId, displayName, avatar }: Artist) {
  const picture: TemplateElement = { elementName: 'picture', type: 'image', value: avatar ?? '' };
  const saveForPurpose = (purpose: string, format: ImageTemplate['format'], ...more: TemplateElement[]) =>
    templateRecord(
      saveTemplate({
        artistId,
        purpose: `${id}:${purpose}`,
        format,
        overrideElements: [picture, text('name', displayName), ...more],
      }),
    );
  // Rarities listed in `withoutTemplate` get neither front nor back. Without such a list all three
  // get both.
  const { withoutTemplate } = entryCondition ?? {};
  return {
    items: rarities
      .filter((rarity) => !withoutTemplate?.includes(rarity))
      .map((rarity) => ({
        rarity,
        front: saveForPurpose(`front:${rarity}`, 'card', text('rarity', rarity)),
        back: saveForPurpose(`back:${rarity}`, 'card', text('rarity', rarity), text('title', title)),
      })),
    gacha: { banner: saveForPurpose('gacha', 'banner', text('title', title)) },
    collection: { banner: saveForPurpose('collection', 'banner', text('title', title)) },
  };
}

/** Accepts a card only if its files are the artist's own. */
function readCard(rarity: RarityId, item: EntryItem, artistId: string): EntryCard {
  // Clients may send the resource's id directly or nested in `wallpaperResources`; the direct one
  // takes precedence.
  const resource = uploadedResources.get(item.resourceId ?? item.wallpaperResources?.wallpaperResourceId);
  // An unknown resource has no owner and so fails the same comparison as somebody else's.
  if (resource?.ownerId !== artistId || item.rarity !== rarity) throw refuse('cards');
  return {
    rarity,
    front: keepUpload(item.thumbnail, artistId, 'image/', 'thumbnail'),
    back: keepUpload(item.thumbnailBack, artistId, 'image/', 'thumbnailBack'),
    resourceId: resource.id,
  };
}

/** How artists enter campaigns that haven't started yet. */
export const contestResolvers: Resolvers = {
  Query: {
    campaigns(_: unknown, args: { excludeExpired?: boolean | null; pageInput?: PageInput }, context) {
      // Called just for its refusal: fans and guests don't get this list.
      viewerArtist(context);
      const shown = campaigns.where(({ endedAt }) => !args.excludeExpired || now() < endedAt);
      return page(shown, args.pageInput, { by: ({ startedAt }) => startedAt });
    },
  },

  Campaign: {
    // The start belongs to the campaign, the end doesn't: at exactly `endedAt` it is no longer
    // open.
    open: ({ startedAt, endedAt }: Campaign) => startedAt <= now() && now() < endedAt,
    isEntry: (campaign: Campaign, _: unknown, { account }: Context) => hasEntered(campaign, account?.id),
    entryCondition({ entryCondition }: Campaign) {
      if (!entryCondition) return null;
      const { description, cards } = entryCondition;
      // Turns `{ rare: 1 }` into `{ rare: { count: 1, type: 'wallpaper' } }`.
      const items = Object.entries(cards).map(([rarity, count]) => [rarity, { count, type: 'wallpaper' }]);
      return { description, items: Object.fromEntries(items) };
    },
    imageTemplates(campaign: Campaign, { artistId }: { artistId: string }, context: Context) {
      const artist = viewerArtist(context);
      // The argument can only confirm who is asking; naming another artist is refused.
      if (artist.id !== artistId) throw notAllowed();
      return campaign.entryCondition ? saveTemplates(campaign, artist) : null;
    },
  },

  Mutation: {
    entryCampaign(_: unknown, { id, inputs }: { id: string; inputs: EntryInput }, context) {
      const { id: artistId } = viewerArtist(context);
      const campaign = campaigns.get(id);
      // An unknown campaign, one that takes no entries and an entry in another artist's name all
      // get the same answer.
      if (!campaign?.entryCondition || inputs.artistId !== artistId) throw notFound();
      // Comes before the check of the time, so artists who have entered are told so even after the
      // start.
      if (hasEntered(campaign, artistId)) throw refuse('twice');
      // Entries close at the very moment the campaign starts.
      if (campaign.startedAt <= now()) throw refuse('late');
      if (!artists.get(artistId)?.avatar) throw refuse('noPicture');
      const required = campaign.entryCondition.cards;
      // The count must match exactly for each rarity, those not asked for included. If one rare
      // and one common are required, a second common or any superrare is refused.
      if (rarities.some((rarity) => (inputs.items[rarity]?.length ?? 0) !== (required[rarity] ?? 0))) throw refuse('cards');
      // Cards are read before anything is put, so one refused card means that no entry is stored.
      const cards = rarities.flatMap((rarity) => (inputs.items[rarity] ?? []).map((item) => readCard(rarity, item, artistId)));
      campaignEntries.put({
        id: entryId(id, 'artist', artistId),
        campaignId: id,
        type: 'artist',
        rankerId: artistId,
        point: 0,
        cards,
      });
      return campaign;
    },
  },
};
