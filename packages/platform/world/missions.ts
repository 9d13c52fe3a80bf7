import { now } from './clock.ts';
import type { Gacha } from './gachas.ts';
import { items, serialsOf } from './items.ts';
import { giveItem } from './obtaining.ts';
import { onAccountDeleted } from './people.ts';
import { changePoints } from './points.ts';
import { changeTickets } from './purse.ts';
import { type Row, table } from './store.ts';

/** A task that an artist sets; a fan who solves it gets its reward, once. */
export interface Mission extends Row {
  artistId: string;
  title: string;
  description: string;
  type: 'quiz' | 'item_collect' | 'twitter_retweet' | 'twitter_follow';
  /** Of a quiz; without one the fan only confirms. It never leaves the platform. */
  answer: string | null;
  picture: string | null;
  /** Items that the fan has to own; none is consumed. */
  required: { itemId: string; count: number }[];
  area: Gacha['area'];
  reward: { itemId?: string; tickets?: number; hasTicketPicture?: boolean };
  isPublished: boolean;
  /** Null: it is open from its creation on. */
  startAt: number | null;
  /** Null: it never ends. */
  endAt: number | null;
  createdAt: number;
}

/** A fan has solved a mission. Its id is "FAN:MISSION". */
interface Accomplishment extends Row {
  at: number;
}

/** A step mission: a number of actions to reach over time, for every fan of an artist. */
export interface MissionStep extends Row {
  artistId: string;
  type: 'sum_rarities' | 'completes_collections' | 'sum_cardsets' | 'sum_comments' | 'sum_trades' | 'continuous_membership';
  requiredCount: number;
  reward: { type: 'prepaid_point' | 'artist_point' | 'item' | 'gacha_ticket'; value: number; itemId?: string };
  createdAt: number;
}

/** A fan's progress with a step mission. Its id is "FAN:STEP". */
interface StepProgress extends Row {
  progress: number;
  accomplishedAt: number | null;
  receivedAt: number | null;
  updatedAt: number;
}

export const missions = table<Mission>('Mission');
export const missionSteps = table<MissionStep>('MissionStep');
export const stepProgress = table<StepProgress>('UserStepMission');
const accomplishments = table<Accomplishment>('MissionAccomplishment');

export const startOf = ({ startAt, createdAt }: Mission) => startAt ?? createdAt;

export const isReleased = (mission: Mission) => mission.isPublished && startOf(mission) <= now();

export const isAnswerable = (mission: Mission) => isReleased(mission) && (mission.endAt === null || now() <= mission.endAt);

export const hasAccomplished = (userId: string | undefined, missionId: string) =>
  accomplishments.get(`${userId}:${missionId}`) !== undefined;

export const markAccomplished = (userId: string, missionId: string) =>
  accomplishments.put({ id: `${userId}:${missionId}`, at: now() });

/** Marks a mission as solved and gives its reward; nothing the second time. */
export function accomplish(userId: string, { id, reward: { itemId, tickets } }: Mission) {
  if (hasAccomplished(userId, id)) return;
  markAccomplished(userId, id);
  if (itemId) giveItem(userId, itemId);
  if (tickets) changeTickets(userId, tickets, 'mission:reward');
}

/** What a fan still needs for an item mission. */
export const missingItems = (userId: string, { required }: Mission) =>
  required
    .map(({ itemId, count }) => ({ itemId, requiredCount: count - serialsOf(userId, itemId).length, item: items.get(itemId) }))
    .filter(({ requiredCount }) => requiredCount > 0);

export const progressOf = (userId: string, { id: stepId, createdAt }: MissionStep): StepProgress => ({
  progress: 0,
  accomplishedAt: null,
  receivedAt: null,
  updatedAt: createdAt,
  ...stepProgress.get(`${userId}:${stepId}`),
  id: `${userId}:${stepId}`,
});

/** Counts one more action of a fan in the artist's step missions of this type. */
export function countStep(userId: string, artistId: string, type: MissionStep['type']) {
  for (const step of missionSteps.where((each) => each.artistId === artistId && each.type === type)) {
    const before = progressOf(userId, step);
    const progress = before.progress + 1;
    const accomplishedAt = before.accomplishedAt ?? (progress >= step.requiredCount ? now() : null);
    stepProgress.put({ ...before, progress, accomplishedAt, updatedAt: now() });
  }
}

export function giveStepReward(userId: string, { reward: { type, value, itemId } }: MissionStep) {
  if (type === 'prepaid_point') changePoints(userId, value, 'get:missionReward');
  if (type === 'gacha_ticket') changeTickets(userId, value, 'mission:reward');
  if (type === 'item' && itemId) giveItem(userId, itemId, value);
}

onAccountDeleted((userId) => {
  for (const own of [accomplishments, stepProgress])
    for (const { id } of own.all()) if (id.startsWith(`${userId}:`)) own.delete(id);
});
