/*
 * Lets artists list, create, replace and delete their missions. Creating and updating share one
 * path: `readMission` checks the whole form against a current record and builds a complete new
 * one, with `readQuestion` filling in the part that depends on the type. A new mission passes a
 * blank record as the current one, an update passes the stored one. Nothing is merged afterwards,
 * so whatever should survive an update has to be carried over there.
 */
import { replacePicture } from '../storage/uploads.ts';
import { now } from '../world/clock.ts';
import { items } from '../world/items.ts';
import { type Mission, missions } from '../world/missions.ts';
import { newId } from '../world/store.ts';
import { type Context, type Resolvers, viewerArtist } from './context.ts';
import { assertValid, hasLength, localized } from './formRules.ts';
import { type PageInput, page } from './page.ts';
import { notFound } from './refusal.ts';

interface MissionsArguments {
  orderBy?: 'asc' | 'desc' | null;
  typeFilter?: Mission['type'][] | null;
  pageInput?: PageInput;
}

interface MissionInput {
  title: string;
  description: string;
  type: Mission['type'];
  isPublished: boolean;
  startedAt?: number | null;
  expiredAt?: number | null;
  content?: {
    answer?: string | null;
    image?: { uri?: string | null } | null;
    items?: { itemId: string; requiredCount: number }[] | null;
  } | null;
  reward?: { item?: { id: string } | null; gachaTicket?: { count: number } | null } | null;
  gpsData?: Mission['area'];
}

const maxAnswerLength = 50;

/** One of the signed-in artist's missions. */
function requireOwnMission(id: string, context: Context): Mission {
  const mission = missions.get(id);
  // An unknown id leaves `mission` undefined, whose `artistId` cannot equal the viewer's, so
  // missing and foreign missions are refused alike.
  if (mission?.artistId !== viewerArtist(context).id) throw notFound();
  return mission;
}

type Question = Pick<Mission, 'answer' | 'picture' | 'required'>;

function readQuestion(input: MissionInput, { answer, picture, required }: Question, ownerId: string, origin: string): Question {
  const { content, type } = input;
  // Types other than the quiz keep the stored answer and picture, whatever the form says about
  // them. Their items change when a list is sent, and an empty list clears them.
  if (type !== 'quiz')
    return {
      answer,
      picture,
      required: content?.items?.map(({ itemId, requiredCount: count }) => ({ itemId, count })) ?? required,
    };
  const uri = content?.image?.uri;
  // An empty address counts as none. The present picture is passed along because the form may send
  // its address back unchanged. With no new picture, the answer "star" leads to null, and an empty
  // answer keeps the current picture.
  const replaced = uri && replacePicture({ named: uri, present: picture, ownerId, origin, field: 'content.image.uri' });
  // The image belongs to the question. If there is none, the form sends no image, and the current one stays.
  return { answer: content?.answer || null, picture: replaced || (content?.answer ? null : picture), required: [] };
}

/**
 * The fields that the form sets in full. `readMission` takes its current record without them, so
 * the compiler stops it from falling back on their old values.
 */
type Replaced = 'title' | 'description' | 'type' | 'isPublished' | 'startAt' | 'endAt' | 'area';

const maxTickets = 100;

/** Validates the form of a mission and returns the whole record. */
function readMission(input: MissionInput, current: Omit<Mission, Replaced>, origin: string): Mission {
  // The defaults turn a date or area that was left out into null, so an update without them clears
  // the stored ones.
  const { title, description, type, isPublished, startedAt = null, expiredAt = null, content, reward, gpsData = null } = input;
  const { id, artistId, createdAt } = current;
  const rewardItem = items.get(reward?.item?.id);
  const tickets = reward?.gachaTicket?.count ?? 0;
  // A deleted item is accepted only if it already is this mission's reward. Otherwise an artist
  // could no longer save an old mission without changing its reward.
  const isOwnItem = rewardItem?.artistId === artistId && (!rewardItem.isDeleted || rewardItem.id === current.reward.itemId);
  // The end must be later than the start, or than the creation if no start is set; equal times are
  // refused. For tickets 0 and 100 pass, while -1, 2.5 and 101 do not.
  assertValid([
    [
      !hasLength(title, 50),
      'title',
      localized('タイトルは1〜50文字で入力してください。', 'The title must have 1 to 50 characters.'),
    ],
    [
      !hasLength(description, 200),
      'description',
      localized('説明は1〜200文字で入力してください。', 'The description must have 1 to 200 characters.'),
    ],
    [
      (content?.answer?.length ?? 0) > maxAnswerLength,
      'content.answer',
      localized('回答は50文字以内で入力してください。', 'The answer must have at most 50 characters.'),
    ],
    [
      !Number.isInteger(tickets) || tickets < 0 || tickets > maxTickets,
      'reward.gachaTicket.count',
      localized(`チケットは0〜${maxTickets}枚で入力してください。`, `Give 0 to ${maxTickets} tickets.`),
    ],
    [!!reward?.item && !isOwnItem, 'reward.item.id', localized('このアイテムは選択できません。', 'This item cannot be chosen.')],
    [
      expiredAt !== null && expiredAt <= (startedAt ?? createdAt),
      'expiredAt',
      localized('終了日時は開始日時より後にしてください。', 'The ending date must be after the starting date.'),
    ],
  ]);
  // Built after the checks, so `readQuestion` does not touch an upload while another field is
  // wrong. In `reward` the item and the tickets overwrite the stored ones even when undefined:
  // leaving them out removes them, while other stored keys remain.
  return {
    id,
    artistId,
    createdAt,
    title,
    description,
    type,
    isPublished,
    ...readQuestion(input, current, artistId, origin),
    startAt: startedAt,
    endAt: expiredAt,
    area: gpsData,
    reward: { ...current.reward, itemId: reward?.item?.id, tickets: reward?.gachaTicket?.count },
  };
}

/** How artists manage their missions. */
export const artistMissionResolvers: Resolvers = {
  Query: {
    artistMissions(_: unknown, { orderBy, typeFilter, pageInput }: MissionsArguments, context) {
      const { id } = viewerArtist(context);
      // No filter lets every type through, but an empty list matches none.
      const own = missions.where(({ artistId, type }) => artistId === id && (!typeFilter || typeFilter.includes(type)));
      return page(own, pageInput, { by: ({ createdAt }) => createdAt, ascending: orderBy === 'asc' });
    },
  },

  Mutation: {
    createMission(_: unknown, { inputs }: { inputs: MissionInput }, context) {
      // The id, owner and creation time come from here, not from the form, and `readMission`
      // copies them as they are.
      const made = { id: newId(), artistId: viewerArtist(context).id, createdAt: now() };
      const blank = { answer: null, picture: null, required: [], reward: {} };
      return missions.put(readMission(inputs, { ...made, ...blank }, context.origin));
    },

    // The ownership check is an argument of `readMission`, so it runs before the form is looked
    // at. The record keeps its id and thus replaces the old one.
    updateMission: (_: unknown, { id, inputs }: { id: string; inputs: MissionInput }, context) =>
      missions.put(readMission(inputs, requireOwnMission(id, context), context.origin)),

    /** Fans keep the rewards they got. */
    deleteMission(_: unknown, { id }: { id: string }, context) {
      // Fetched before the deletion, because the answer still needs its fields.
      const mission = requireOwnMission(id, context);
      missions.delete(id);
      return mission;
    },
  },
};
