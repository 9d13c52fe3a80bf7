/*
 * Fills the demo world with trades between fans and the messages that belong to them. Each trade
 * is described by a short tuple with its age, its outcome and the two copies. `fillTrades` joins
 * the special ones with 95 generated old ones and stores them. It then protects the offered copy
 * of each open trade and adds the messages, which take their authors and times from the stored
 * trade.
 */
import { day, hour } from './clock.ts';
import { comments, subjectOf } from './comments.ts';
import { plainItemIds } from './demoItems.ts';
import { fanIds } from './fans.ts';
import { serials } from './items.ts';
import {
  type CandidateStatus,
  isOpen,
  type Trade,
  type TradeSide,
  type TradeStatus,
  tradeSettings,
  trades,
  tradeTerm,
} from './trades.ts';

/**
 * Names one numbered copy of an item and the fan on whose side it stands.
 */
type Copy = [userId: string, itemId: string, serialNumber: number];

/**
 * The serial's id is built and not looked up, so it must follow the pattern under which serials
 * are stored. `fillTrades` uses it to patch the serial.
 */
const side = ([userId, itemId, serialNumber]: Copy): TradeSide => ({
  userId,
  itemId,
  serialId: `s-${itemId}-${serialNumber}`,
  serialNumber,
});

const greetings = [
  'はじめまして！ずっと探していたカードです。交換していただけませんか？',
  'コレクションの最後の一枚なんです。どうかご検討ください！',
  'いつも素敵なコレクションですね。よかったら交換お願いします。',
];

/**
 * The fan who was asked speaks first here, and the two take turns. Keep the number of lines even:
 * when the list repeats, each line then stays with the same speaker.
 */
const chat = [
  'ご連絡ありがとうございます！少し考えさせてください。',
  'もちろんです。急ぎませんので、ゆっくりどうぞ。',
  'このカード、ライブの日に引いたもので思い出があって……。',
  'わかります！私もあの日、会場にいました。',
  'そうなんですね！どのあたりの席でしたか？',
  '二階の後ろのほうです。でも、歌はよく聞こえました。',
  '本当に素敵なカードですね。まだ少し迷っています。',
  'ありがとうございます。お返事をお待ちしています！',
];

/**
 * The trade's own status comes first. Three outcomes share `broken_off`, and only the second
 * status tells them apart.
 */
type Outcome = [TradeStatus, CandidateStatus];

const open: Outcome = ['in_progress', 'in_progress'];
const agreed: Outcome = ['agreed', 'accepted'];
const declined: Outcome = ['broken_off', 'rejected'];
const cancelled: Outcome = ['dropped', 'dropped'];
const expired: Outcome = ['broken_off', 'expired'];
const overtaken: Outcome = ['broken_off', 'dropped'];
/**
 * Contains no open outcome, so old trades don't protect copies. `agreed` is listed twice and comes
 * up twice as often as the others.
 */
const finished = [agreed, declined, cancelled, expired, agreed, overtaken];

/** The fan who asked comes first, with the copy that they offer. */
const special: [id: string, age: number, Outcome, offered: Copy, wanted: Copy][] = [
  ['trade-race-2', hour, open, ['user-edge', 'i-owners', 20], ['user-other', 'plain-01', 2]],
  ['trade-race-1', 2 * hour, open, ['user-rich', 'plain-04', 1], ['user-other', 'plain-01', 2]],
  ['trade-applied', day, open, ['user-rich', 'i-wallpaper-traded', 1], ['user-other', 'i-want', 1]],
  ['trade-others', 2 * day, open, ['fan-01', 'i-want', 4], ['fan-02', 'i-owners', 31]],
  ['trade-received', 3 * day, open, ['user-other', 'i-want', 3], ['user-rich', 'plain-03', 1]],
  ['trade-agreed', 8 * day, agreed, ['user-rich', 'plain-02', 2], ['user-other', 'i-magazine', 1]],
  ['trade-declined', 9 * day, declined, ['user-edge', 'i-owners', 20], ['user-rich', 'i-avatar', 1]],
  ['trade-cancelled', 10 * day, cancelled, ['user-rich', 'plain-10', 1], ['fan-03', 'i-owners', 2]],
  ['trade-expired', 11 * day, expired, ['fan-05', 'i-owners', 4], ['user-rich', 'plain-06', 1]],
  ['trade-completed', 12 * day, ['completed', 'accepted'], ['user-other', 'i-image', 1], ['user-rich', 'plain-01', 2]],
  ['trade-error', 13 * day, ['error', 'dropped'], ['user-rich', 'plain-12', 1], ['user-other', 'i-audio', 2]],
  ['trade-nobody', 14 * day, overtaken, ['fan-gone', 'i-want', 29], ['user-rich', 'plain-07', 1]],
];

const pick = <Value>(values: readonly Value[], index: number) => values[index % values.length];

/** Many trades that ended long ago, enough for several pages. */
function createOldTrades(): typeof special {
  const number = (index: number) => String(index + 1).padStart(2, '0');
  // Starts at 15 days, a day more than the oldest special trade. The extra minutes keep the three
  // series apart: number 1 of each is 15 days old, plus 0, 20 or 40 minutes.
  const age = (index: number, minutes: number) => (15 + index) * day + minutes * 60_000;
  const fanOffers = (index: number): Copy => [pick(fanIds, index), 'i-owners', (index % 60) + 1];
  const richGives = (index: number): Copy => ['user-rich', pick(plainItemIds, index), 1];
  return [
    ...Array.from({ length: 45 }, (_, index): (typeof special)[number] => {
      // Copies run from 4 to 28 and then start again. The shift by 7 picks another fan than the
      // one who offers, unless the number of fans divides 7.
      const wanted: Copy = [pick(fanIds, index + 7), 'i-want', (index % 25) + 4];
      return [`trade-old-${number(index)}`, age(index, 0), pick(finished, index), fanOffers(index), wanted];
    }),
    ...Array.from({ length: 25 }, (_, index): (typeof special)[number][] => [
      [`trade-old-received-${number(index)}`, age(index, 20), pick(finished, index + 1), fanOffers(index), richGives(index)],
      [`trade-old-applied-${number(index)}`, age(index, 40), pick(finished, index + 2), richGives(index), fanOffers(index + 3)],
    ]).flat(),
  ];
}

function fillMessages({ id, offered, wanted, createdAt }: Trade, count: number, greeting: string) {
  for (let index = 0; index < count; index += 1) {
    // Even indexes are written by the fan who asked, starting with the greeting. `index - 1`
    // therefore makes the first chat line the other fan's answer.
    comments.put({
      id: `${id}-message-${String(index + 1).padStart(2, '0')}`,
      subject: subjectOf('TradeNegotiation', id),
      authorId: index % 2 ? wanted.userId : offered.userId,
      content: index ? pick(chat, index - 1) : greeting,
      createdAt: createdAt + index * hour,
    });
  }
}

export function fillTrades(start: number) {
  tradeSettings.put({ id: 'trade', requestCost: 0 });
  [...special, ...createOldTrades()].forEach(([id, age, [status, candidateStatus], offered, wanted], index) => {
    const createdAt = start - age;
    const trade = trades.put({
      id,
      offered: side(offered),
      wanted: side(wanted),
      status,
      candidateStatus,
      cost: 0,
      createdAt,
      expiredAt: createdAt + tradeTerm,
    });
    // Only the offered copy is protected. The wanted one isn't, and two open trades,
    // `trade-race-1` and `trade-race-2`, ask for the same copy.
    if (isOpen(trade)) serials.patch(trade.offered.serialId, { isProtected: true });
    // 65 messages, an hour apart, end 64 hours after the trade began. `trade-received` is 72 hours
    // old, so the last one is still 8 hours before `start`; more than 72 messages would run past
    // it.
    fillMessages(trade, id === 'trade-received' ? 65 : 1, pick(greetings, index));
  });
}
