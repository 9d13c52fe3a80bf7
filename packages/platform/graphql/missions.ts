/*
 * Serves an artist's missions, which are quizzes and item collections among other types, and the
 * step missions that fans work towards over time. Lists contain only released missions, while a
 * single one can also be read early by its own artist. Answering goes from the viewer to an open
 * mission of the right type, then to the comparison, and only a correct answer reaches accomplish.
 * Step missions are stored once for all fans, and userStep joins one with a fan's progress for
 * both the list and the claim. The comment resolvers are built by a shared factory that gets
 * findMission as its lookup.
 */
import { picture } from '../storage/service.ts';
import { now } from '../world/clock.ts';
import { isFollowing } from '../world/follows.ts';
import { type Item, items, serialsOf } from '../world/items.ts';
import {
  accomplish,
  countStep,
  giveStepReward,
  hasAccomplished,
  isAnswerable,
  isReleased,
  type Mission,
  type MissionStep,
  missingItems,
  missionSteps,
  missions,
  progressOf,
  startOf,
  stepProgress,
} from '../world/missions.ts';
import { artists, organizationId } from '../world/people.ts';
import { prepaidPointId } from '../world/points.ts';
import { gachaTicketId } from '../world/purse.ts';
import { createCommentResolvers } from './comments.ts';
import { type Context, type Resolvers, viewerId } from './context.ts';
import { type PageInput, page } from './page.ts';
import { notFound, Refusal } from './refusal.ts';
import { ticket } from './tickets.ts';

/**
 * A null or missing artistId or typeFilter doesn't restrict the list. An empty typeFilter does: it
 * matches no mission.
 */
interface MissionsArguments {
  artistId?: string | null;
  typeFilter?: Mission['type'][] | null;
  pageInput?: PageInput;
}

interface StepsArguments {
  artistId: string;
  type?: MissionStep['type'] | null;
  filter?: 'accomplished' | 'not_accomplished' | null;
  pageInput?: PageInput;
}

const notOpen = () =>
  new Refusal(
    { ja: 'このミッションは現在受け付けていません。', en: 'This mission is not open now.' },
    { errorCode: 'MISSION_CLOSED' },
  );

/** Computers write Japanese with full-width digits, and phones begin with a capital letter and leave a blank behind a word. */
const plainText = (text: string) => text.normalize('NFKC').trim().toLowerCase();

/**
 * Covers a step that isn't reached yet and a reward that was already received.
 */
const notClaimable = () =>
  new Refusal({ ja: 'この報酬は獲得できません。', en: 'This reward cannot be claimed.' }, { errorCode: 'REWARD_NOT_CLAIMABLE' });

/** Finds a mission for the viewer; an unpublished one only for its artist. */
function findMission(id: string, { account }: Context) {
  const mission = missions.get(id);
  // An unknown mission and an unpublished one both give null, so a fan can't learn from the answer
  // that one is being prepared.
  return mission && (isReleased(mission) || mission.artistId === account?.id) ? mission : null;
}

/**
 * The order decides what a fan is told: a hidden mission or one of another type is "not found",
 * and only a visible one of the right type can be "not open".
 */
function requireOpenMission(id: string, context: Context, type: Mission['type']) {
  const mission = findMission(id, context);
  if (mission?.type !== type) throw notFound();
  if (!isAnswerable(mission)) throw notOpen();
  return mission;
}

/**
 * Each comment that is sent counts for its author towards the sum_comments steps of the mission's
 * artist, not towards those of other artists.
 */
const missionComments = createCommentResolvers('Mission', findMission, {
  onSent: (userId, { artistId }) => countStep(userId, artistId, 'sum_comments'),
});

/** A step mission with a fan's progress. */
function userStep(userId: string, step: MissionStep) {
  // This id belongs to the fan's progress and is the one that clients pass to
  // getStepMissionReward; the id of the step itself is returned under step.
  const { id, progress, accomplishedAt, receivedAt, updatedAt } = progressOf(userId, step);
  const { artistId, type, createdAt, requiredCount, reward } = step;
  const isTicket = reward.type === 'gacha_ticket';
  // Only the fields that fit the reward are filled and the other ids are null, so a client can see
  // from them what the reward is.
  const metadata = {
    itemId: reward.itemId ?? null,
    item: items.get(reward.itemId),
    gachaTicketId: isTicket ? gachaTicketId : null,
    gachaTicket: isTicket ? ticket : null,
    prepaidPointId: reward.type === 'prepaid_point' ? prepaidPointId : null,
  };
  // isAccomplished is worked out from the progress, so 5 of 5 is accomplished and 4 of 5 isn't.
  // Whether the reward was received is a separate matter and depends on receivedAt alone.
  return {
    __typename: 'UserStepMission',
    id,
    artistId,
    organizationId,
    type,
    progress,
    createdAt,
    updatedAt,
    accomplishedAt,
    isAccomplished: progress >= requiredCount,
    isRewardReceived: receivedAt !== null,
    step: { id: step.id, requiredCount, reward: { type: reward.type, value: reward.value, metadata } },
  };
}

/**
 * The released and type conditions are kept here so that every list built on it shares them;
 * callers add only their own condition.
 */
const pageOfMissions = (isWanted: (mission: Mission) => boolean, { typeFilter, pageInput }: MissionsArguments) =>
  page(
    missions.where((mission) => isReleased(mission) && (!typeFilter || typeFilter.includes(mission.type)) && isWanted(mission)),
    pageInput,
    { by: startOf },
  );

/**
 * Without an artistId the missions of all artists are listed.
 */
const listMissions = (_: unknown, input: MissionsArguments) =>
  pageOfMissions(({ artistId }) => !input.artistId || artistId === input.artistId, input);

export const missionResolvers: Resolvers = {
  Query: {
    mission: (_: unknown, { id }: { id: string }, context) => findMission(id, context),
    missionComment: missionComments.comment,
    missionsWithFilteres: listMissions,
    artistStepMissions(_: unknown, { artistId, type, filter, pageInput }: StepsArguments, { account }) {
      // Steps are nothing without a fan's progress, so a guest gets null and not an empty page.
      if (!account) return null;
      // The filter has to come after userStep, because whether a step is accomplished depends on
      // the fan. With not_accomplished the comparison on the right is false, so the steps that
      // aren't accomplished remain.
      const steps = missionSteps
        .where((step) => step.artistId === artistId && (!type || step.type === type))
        .map((step) => userStep(account.id, step))
        .filter(({ isAccomplished }) => !filter || isAccomplished === (filter === 'accomplished'));
      return page(steps, pageInput, { by: ({ createdAt }) => createdAt });
    },
  },

  Organization: {
    missions: listMissions,
    followArtistMissions: (_: unknown, input: MissionsArguments, { account }) =>
      pageOfMissions(({ artistId }) => isFollowing(account?.id, artistId), input),
  },

  Item: {
    // Missions that require this item, the one that started last coming first.
    relatedMissions: ({ id }: Item) =>
      missions
        .where((mission) => isReleased(mission) && mission.required.some(({ itemId }) => itemId === id))
        .sort((one, other) => startOf(other) - startOf(one)),
  },

  Mission: {
    ...missionComments.fields,
    artist: ({ artistId }: Mission) => artists.get(artistId),
    content({ type, picture: address, required, answer, artistId }: Mission, _: unknown, { account }) {
      const image = picture(address);
      // The right answer goes only to the artist. Everybody else gets null, so noAnswer is what
      // tells a fan whether an answer is needed.
      if (type === 'quiz') return { __typename: 'QuizContent', image, answer: account?.id === artistId ? answer : null };
      // Types other than these two have no content of their own.
      if (type !== 'item_collect') return null;
      // ownedCount is the viewer's own number of copies, so the same mission reads differently
      // from fan to fan.
      const toItem = ({ itemId, count }: Mission['required'][number]) => ({
        itemId,
        requiredCount: count,
        ownedCount: serialsOf(account?.id, itemId).length,
        item: items.get(itemId),
      });
      return { __typename: 'ItemCollectContent', image, items: required.map(toItem) };
    },
    expiredAt: ({ endAt }: Mission) => endAt,
    startedAt: ({ startAt }: Mission) => startAt,
    gpsData: ({ area }: Mission) => area,
    isAccomplished: ({ id }: Mission, _: unknown, { account }) => hasAccomplished(account?.id, id),
    // A quiz whose answer is null only wants a confirmation; answerQuizMission then takes any
    // text.
    noAnswer: ({ type, answer }: Mission) => type === 'quiz' && answer === null,
    // Ids are derived from the mission's, as a reward has none of its own. hasTicketPicture counts
    // as true when it is missing; when it is false, the ticket gets another id, so that a cache
    // keyed by id keeps the two forms apart.
    reward: ({ id, reward: { itemId, tickets, hasTicketPicture = true } }: Mission) => ({
      item: itemId && { id: `${id}-item`, item: items.get(itemId) },
      gachaTicket: tickets && {
        id: `${id}-ticket`,
        count: tickets,
        gachaTicketId,
        gachaTicket: hasTicketPicture ? ticket : { ...ticket, id: `${ticket.id}:plain` },
      },
    }),
  },

  Mutation: {
    answerQuizMission(_: unknown, { missionId, answer }: { missionId: string; answer: string }, context) {
      const userId = viewerId(context);
      const mission = requireOpenMission(missionId, context, 'quiz');
      // Both sides go through plainText: "８" becomes "8", " blue" with a line break behind it
      // becomes "blue", and "First light" equals "first light".
      const correct = mission.answer === null || plainText(mission.answer) === plainText(answer);
      // Nothing here asks whether the fan has answered before, so it is up to accomplish that a
      // repeated right answer brings no second reward.
      if (correct) accomplish(userId, mission);
      return { missionId, correct, mission };
    },

    answerItemCollectMission(_: unknown, { missionId }: { missionId: string }, context) {
      const userId = viewerId(context);
      const mission = requireOpenMission(missionId, context, 'item_collect');
      // Someone who has accomplished the mission lacks nothing any more, even if the items have
      // since been given away.
      const lackItems = hasAccomplished(userId, missionId) ? [] : missingItems(userId, mission);
      const correct = !lackItems.length;
      if (correct) accomplish(userId, mission);
      return { missionId, correct, lackItems, mission };
    },

    getStepMissionReward(_: unknown, { stepMissionId }: { stepMissionId: string }, context) {
      const userId = viewerId(context);
      // The fan's id is part of the comparison, so user-empty asking for user-rich:step-04 finds
      // no step.
      const step = missionSteps.find(({ id }) => stepMissionId === `${userId}:${id}`);
      if (!step) throw notFound();
      const own = progressOf(userId, step);
      if (own.progress < step.requiredCount || own.receivedAt) throw notClaimable();
      // The receipt is stored before the reward is given, and no await lies between the check and
      // this write. A second claim therefore finds receivedAt set and is refused.
      stepProgress.put({ ...own, receivedAt: now(), updatedAt: now() });
      giveStepReward(userId, step);
      // Reads the progress again, since own still holds the state from before the receipt.
      return userStep(userId, step);
    },

    createMissionComment: missionComments.create,
    deleteMissionComment: missionComments.remove,
    likeMissionComment: missionComments.like,
    unlikeMissionComment: missionComments.unlike,
  },
};
