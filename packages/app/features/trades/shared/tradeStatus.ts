import {
  TradeCandidateNegotiationStatus as CandidateStatus,
  TradeNegotiationStatus as Status,
} from '~/data/types/schema.generated';
import type { TextKey } from '~/locales/TextTables';

interface Presentation {
  /** A text of "myTrade" and its background colour. Some trades have no chip. */
  chip?: { text: TextKey<'myTrade'>; color: 'primary' | 'secondary' | 'grey' };
  /** The title of the two parties' screen, from "myTradeDetail". */
  partyTitle: TextKey<'myTradeDetail'>;
  /** The title of the screen for everybody, from "userTradeDetail". */
  title: TextKey<'userTradeDetail'>;
}

const presentations: Record<Status, Presentation> = {
  [Status.InProgress]: {
    chip: { text: 'inProgress', color: 'primary' },
    partyTitle: 'inProgressReceiveTitle',
    title: 'in_progress',
  },
  [Status.Dropped]: { chip: { text: 'dropped', color: 'grey' }, partyTitle: 'droppedTitle', title: 'dropped' },
  [Status.BrokenOff]: { chip: { text: 'brokenOff', color: 'grey' }, partyTitle: 'broken_offTitle', title: 'broken_off' },
  [Status.Agreed]: { chip: { text: 'agreed', color: 'secondary' }, partyTitle: 'agreedTitle', title: 'agreed' },
  [Status.Completed]: { partyTitle: 'completedTitle', title: 'agreed' },
  [Status.Error]: { partyTitle: 'error', title: 'error' },
};

type MaybeStatus = Status | null | undefined;

/** Undefined for a status that is newer than this version. */
const presentationOf = (status: MaybeStatus): Presentation | undefined => (status ? presentations[status] : undefined);

export const chipOf = (status: MaybeStatus) => presentationOf(status)?.chip;

export function partyTitleOf(status: MaybeStatus, isMyRequest: boolean): TextKey<'myTradeDetail'> {
  if (isOpen(status) && isMyRequest) return 'inProgressSendTitle';
  return presentationOf(status)?.partyTitle ?? 'title';
}

export const titleOf = (status: MaybeStatus) => presentationOf(status)?.title;

/** Only an open trade has a deadline, and takes messages. */
export const isOpen = (status: MaybeStatus) => status === Status.InProgress;

/** The lists of the trade box: requests that others sent to the fan, and the fan's own. */
export const myTradeSegments = ['candidate', 'request'] as const;
type MyTradeSegment = (typeof myTradeSegments)[number];

/** The filters of the trade box by the keys of their texts, each with the statuses that it lets through. */
export const myTradeStatusGroups = {
  candidate: {
    all: undefined,
    duringTrading: [CandidateStatus.InProgress],
    success: [CandidateStatus.Accepted],
    failure: [CandidateStatus.Rejected, CandidateStatus.Dropped, CandidateStatus.Expired],
  },
  request: {
    all: undefined,
    duringTrading: [Status.InProgress],
    success: [Status.Agreed],
    failure: [Status.BrokenOff, Status.Dropped],
  },
};
export type MyTradeStatusGroup = keyof (typeof myTradeStatusGroups)[MyTradeSegment];
