import { now } from './clock.ts';
import type { RarityId } from './items.ts';
import { onAccountDeleted } from './people.ts';
import { type Row, table } from './store.ts';

export type CampaignRankingType = 'artist' | 'user';

/** A contest in which artists, fans or both collect points. */
export interface Campaign extends Row {
  title: string;
  description: string;
  thumbnail: string | null;
  startedAt: number;
  endedAt: number;
  acquisitionPoints: { type: string; point: number }[];
  rankingType: CampaignRankingType | 'both';
  /** When the points were last counted. */
  countedAt: number;
  entryCondition?: {
    description: string;
    cards: Partial<Record<RarityId, number>>;
    /** Rarities without a template for their cards. */
    withoutTemplate?: RarityId[];
  };
}

export interface EntryCard {
  rarity: RarityId;
  front: string;
  back: string;
  /** The file of the benefit, or the front once more as a wallpaper. */
  resourceId: string;
}

/** An artist's or a fan's entry in a campaign, with their points. */
export interface CampaignEntry extends Row {
  campaignId: string;
  type: CampaignRankingType;
  /** A fan's or an artist's id, by `type`. */
  rankerId: string;
  point: number;
  /** The cards that an artist has submitted. */
  cards?: EntryCard[];
}

export const campaigns = table<Campaign>('Campaign');
export const campaignEntries = table<CampaignEntry>('CampaignEntry');

export const openCampaigns = () => campaigns.where(({ startedAt, endedAt }) => startedAt <= now() && now() < endedAt);

export const entryId = (campaignId: string, type: CampaignRankingType, rankerId: string) => `${campaignId}:${type}:${rankerId}`;

/** A campaign's entries by points, the best first. */
export const entriesOf = (campaignId: string, type: CampaignRankingType) =>
  campaignEntries
    .where((entry) => entry.campaignId === campaignId && entry.type === type)
    .sort((one, other) => other.point - one.point);

onAccountDeleted((userId) => {
  for (const { id } of campaignEntries.where(({ rankerId }) => rankerId === userId)) campaignEntries.delete(id);
});
