import type { UploadResult } from '~/core/uploads/types';
import { type CampaignEntryItemInput, type CampaignEntryItemsInput, ItemType } from '~/data/types/schema.generated';
import type { ConsoleCampaignDetailFragment } from './ConsoleCampaignDetail.generated';

/** In the order of the cards. */
export const rarities = ['superrare', 'rare', 'common'] as const;
export type Rarity = (typeof rarities)[number];

/** One of the cards that a campaign asks for. */
export interface CardSlot {
  /** "rare_1" */
  id: string;
  rarity: Rarity;
  number: number;
}

/** The files that the artist has chosen for a card. */
export interface CardFiles {
  front?: UploadResult;
  benefit?: { uri: string; name: string; type: 'audio' | 'video' };
}

export interface EntryCard extends CardSlot, CardFiles {
  /** URL of the image on the back, once it has been generated. */
  back?: string;
}

type EntryCondition = ConsoleCampaignDetailFragment['entryCondition'];

export const listSlots = (condition: EntryCondition | undefined): CardSlot[] =>
  rarities.flatMap((rarity) =>
    Array.from({ length: condition?.items?.[rarity]?.count ?? 0 }, (_, index) => ({
      id: `${rarity}_${index + 1}`,
      rarity,
      number: index + 1,
    })),
  );

export const isComplete = ({ front, back }: EntryCard) => !!front && !!back;

/** A card as the mutation's input: with its song or video, or else as a wallpaper made of its front. */
export function toEntryItem({ rarity, front, back = '', benefit }: EntryCard, resourceId: string): CampaignEntryItemInput {
  const pictures = { rarity, thumbnail: front?.fileUrl ?? '', thumbnailBack: back };
  return benefit
    ? { ...pictures, type: ItemType[benefit.type === 'video' ? 'Video' : 'Audio'], resourceId }
    : { ...pictures, type: ItemType.Wallpaper, wallpaperResources: { wallpaperResourceId: resourceId } };
}

/** A rarity without cards is left out. */
export const groupEntryItemsByRarity = (items: CampaignEntryItemInput[]): CampaignEntryItemsInput =>
  Object.fromEntries(
    rarities
      .map((rarity) => [rarity, items.filter((item) => item.rarity === rarity)] as const)
      .filter(([, group]) => group.length > 0),
  );
