import type { FieldFunctionOptions, FieldReadFunction, Reference, StoreObject, TypePolicies } from '@apollo/client';
import { DateUtil } from '../dates/DateUtil';
import {
  GachaRollAlgorithm,
  type ItemStatus,
  ItemType,
  type MembershipPlanRelationship,
  type MissionLabel,
  SalesStatus,
} from '../types/schema.generated';
import type { createClockAndLanguage } from './clockAndLanguage';

type ClockAndLanguage = ReturnType<typeof createClockAndLanguage>;
type Target = Reference | StoreObject | null | undefined;

interface Fields {
  /** A field of the object itself, or of another one. */
  get: <Value = unknown>(name: string, from?: Target) => Value | null | undefined;
  /** Whether a time has come; the field is computed anew when it does. */
  hasPassed: (time: number) => boolean;
  /** Whole months since then. */
  monthsSince: (time: number) => number;
  /** For a text that the language or the passing time changes. */
  dependOnWords: () => void;
  viewerId: () => string | undefined;
  options: FieldFunctionOptions;
}

type Rule = (fields: Fields) => unknown;

const dateForms = {
  relative: DateUtil.formatRelative,
  full: DateUtil.format,
  date: (time: number) => DateUtil.formatDate(time),
};

/** Field: its source and its form. */
const dates: Record<string, Record<string, [source: string, form: keyof typeof dateForms]>> = {
  ArtistCampaignRanking: { formattedCreatedAt: ['createdAt', 'full'] },
  ArtistThreadChannel: { formattedCreatedAt: ['createdAt', 'relative'] },
  Business: { formattedBirthday: ['birthday', 'date'] },
  Campaign: { formattedStartedAt: ['startedAt', 'full'], formattedEndedAt: ['endedAt', 'full'] },
  Collection: {
    formattedCreatedAt: ['createdAt', 'date'],
    formattedStartedAt: ['startedAt', 'full'],
    formattedEndedAt: ['endedAt', 'full'],
  },
  Comment: { formattedCreatedAt: ['createdAt', 'relative'] },
  DeliveryItem: { formattedAppliedAt: ['appliedAt', 'full'] },
  Gacha: { formattedEndAt: ['endAt', 'full'] },
  GachaTicketOrder: { formattedCreatedAt: ['createdAt', 'full'] },
  ItemOrder: { formattedCreatedAt: ['createdAt', 'full'] },
  ItemSerial: {
    formattedCreatedAt: ['createdAt', 'date'],
    formattedObtainedDate: ['obtainedDate', 'date'],
    formattedObtainedDateTime: ['obtainedDate', 'full'],
  },
  Mission: { formattedExpiredAt: ['expiredAt', 'full'], formattedCreatedAt: ['createdAt', 'full'] },
  NftToken: { formattedCreatedAt: ['createdAt', 'date'] },
  Notification: { formattedDate: ['date', 'full'] },
  OrganizationNotification: { formattedCreatedAt: ['createdAt', 'full'] },
  Patron: { formattedCreatedAt: ['createdAt', 'full'], formattedExpiredAt: ['expiredAt', 'full'] },
  Post: { formattedCreatedAt: ['createdAt', 'relative'], formattedRelativePublishedAt: ['publishedAt', 'relative'] },
  PostReply: { formattedCreatedAt: ['createdAt', 'relative'] },
  PrepaidPointTransaction: { formattedCreatedAt: ['createdAt', 'full'] },
  ReceptionPeriod: { formattedEndedAt: ['endedAt', 'full'] },
  TicketStatus: { formattedExpiredAt: ['expiredAt', 'full'], formattedUsedAt: ['usedAt', 'full'] },
  TradeNegotiation: { formattedCreatedAt: ['createdAt', 'relative'], formattedExpiredAt: ['expiredAt', 'full'] },
  Transaction: { formattedCreatedAt: ['createdAt', 'date'] },
  User: { formattedBirthday: ['birthday', 'date'] },
  UserCampaignRanking: { formattedCreatedAt: ['createdAt', 'full'] },
  UserItemSerial: { formattedObtainedDate: ['obtainedDate', 'date'], formattedObtainedDateTime: ['obtainedDate', 'full'] },
};

/** Field: the numbers that it sums up. */
const numbers: Record<string, Record<string, string[]>> = {
  Artist: { formattedPatronCount: ['patronCount'] },
  Item: { formattedPrice: ['price'] },
  LiveStream: {
    formattedLikeCount: ['likeCount'],
    formattedCommentCount: ['commentCount'],
    formattedSubscriberCount: ['subscriberCount'],
    formattedTipTotal: ['tipTotal'],
  },
  PrepaidPointBalance: { formattedPrepaidPointBarance: ['balance'] },
  PrepaidPointTransaction: { formattedTransactionPrepaidPoint: ['transactionPrepaidPoint'] },
  PurchasableGachaTicket: { formattedPrepaidPoint: ['prepaidPoints'], formattedPrice: ['price'] },
  SalesReport: { formattedBalance: ['balance'], formattedTotalSales: ['totalSales'] },
  totalSalesReportDetail: { formattedTotalSales: ['totalSales'] },
  Transaction: {
    formattedBalance: ['balance'],
    formattedBalanceInPayout: ['balanceInPayout'],
    formattedAmount: ['amount'],
    formattedTotalBalance: ['balance', 'balanceInPayout'],
  },
  UserGachaTicket: { formattedAvailable: ['available'] },
};

const sum = ({ get }: Fields, names: string[]) => names.reduce((total, name) => total + (get<number>(name) ?? 0), 0);

/** "1,234"; never "-0". */
const formatNumber = (value: number) => (Math.round(value) || 0).toLocaleString('en-US');

const accountId: Rule = ({ get }) => {
  const id = get<string>('accountId');
  return id ? `@${id}` : null;
};

function shortAddress({ get }: Fields) {
  const [prefecture, city, line1, line2] = ['prefecture', 'city', 'line1', 'line2'].map((name) => get<string>(name) ?? '');
  return `${prefecture} ${city}${line1} ${line2}`;
}

function postalCode(code: string) {
  return `〒${code.replace(/^(\d{3})(\d{4})$/, '$1-$2')}`;
}

/** The media that a protected item would play or show. */
function mediaToTest({ get }: Fields) {
  const front = get<Target>('front', get<Target>('thumbnail'));
  if (front && get('drm', front)) return front;
  const type = get('type');
  if (type === ItemType.Avatar) return get<Target>('voiceResource', get<Target>('avatarResources'));
  if (type === ItemType.Wallpaper) return get<Target>('audioResource', get<Target>('wallpaperResources'));
  return get<Target>('resource');
}

/** The viewer's membership of the artist whose plans a query shows; the query's variable `id` names the artist. */
function viewersPatron({ get, options }: Fields) {
  const artist = options.toReference({ __typename: 'Artist', id: (options.variables?.id as string | undefined) ?? '' });
  return get<Target>('patron', artist);
}

function planRelationship(fields: Fields): MembershipPlanRelationship {
  const { get } = fields;
  const patron = viewersPatron(fields);
  const joined = patron && get<Target>('subscription', patron);
  if (!joined) return 'unjoined';
  const planId = get('planId');
  const isJoined = get('planId', joined) === planId;
  if (get('cancelAtPeriodEnd', patron)) return isJoined ? 'stopping' : 'stoppingOtherPlan';
  if (get('downgradeAtNextPeriod', patron)) {
    if (get('downgradePlanId', joined) === planId) return 'forJoined';
    return isJoined ? 'forLeave' : 'notDowngrading';
  }
  const difference = (get<number>('amount') ?? 0) - (get<number>('amount', joined) ?? 0);
  if (difference === 0) return 'joined';
  return difference > 0 ? 'upper' : 'lower';
}

/** Keys of the texts under "ticketOrders". */
const ticketOrderTitles: Record<string, string> = {
  'membership:reward': 'membershipReward',
  'mission:reward': 'missionReward',
  'gacha:roll': 'gachaRoll',
  'admin:manual': 'adminManual',
  purchase: 'purchase',
  'purchase:bulk': 'purchaseBulk',
  serial: 'QRCodeReward',
  'login:bonus': 'loginBonus',
};

const rules: Record<string, Record<string, Rule>> = {
  Artist: { formattedAccountId: accountId },
  ArtistThreadChannel: {
    isAccessible: ({ get, viewerId }) => !get('isPremium') || (!!get('artistId') && viewerId() === get('artistId')),
  },
  Campaign: {
    openStatus: ({ get, hasPassed }) => {
      if (get('open')) return 'open';
      return hasPassed(get<number>('startedAt') ?? 0) ? 'ended' : 'willOpen';
    },
    entryStatus: ({ get, hasPassed }) => {
      if (get('isEntry')) return 'isEntry';
      return hasPassed(get<number>('startedAt') ?? 0) ? 'canNotEntry' : 'canEntry';
    },
  },
  Gacha: {
    isLimited: ({ get }) => get('rollAlgorithm') === GachaRollAlgorithm.Limited,
    isSoldOut: ({ get }) => get('rollAlgorithm') !== GachaRollAlgorithm.Limitless && !get('remainingLimitedItemCount'),
  },
  GachaTicketOrder: { title: ({ get }) => ticketOrderTitles[get<string>('orderType') ?? ''] ?? null },
  Item: {
    status: ({ get }): ItemStatus => {
      if (!get('isPublished')) return 'private';
      return get('salesStatus') === SalesStatus.Active ? 'sale' : 'pause';
    },
    isDrm: (fields) => fields.get('encryptingStatus', fields.get<Target>('drm', mediaToTest(fields))) === 'encrypted',
  },
  LiveStream: {
    isAccessible: ({ get, viewerId }) => {
      const artist = get<Target>('artist');
      return !get('isPremium') || !!get('patron', artist) || (!!artist && viewerId() === get('id', artist));
    },
    liveStreamDuration: ({ get }) => {
      const [start, end] = [get<number>('startedAt'), get<number>('endedAt')];
      // Read as a time of day, a span loses its whole days.
      return start && end ? new Date(DateUtil.durationDate(start, end)).toISOString().slice(11, 19) : null;
    },
  },
  LoginBonus: {
    todayBonus: ({ get }) => {
      const keyOf = (bonus: Target) => get<string>('bonusKey', bonus);
      const obtained = (get<Target[]>('obtainedBonuses', get<Target>('loginBonusUser')) ?? []).map(keyOf);
      const today = String(get('todayTargetDate'));
      return get<Target[]>('bonuses')?.find((bonus) => keyOf(bonus) === today && !obtained.includes(today)) ?? null;
    },
  },
  MembershipSubscriptionPlan: {
    planRelationship,
    month: (fields) => {
      const patron = viewersPatron(fields);
      const since = patron && fields.get<number>('createdAt', patron);
      const isJoined = patron && fields.get('planId', fields.get<Target>('subscription', patron)) === fields.get('planId');
      return since && isJoined ? fields.monthsSince(since) : 0;
    },
  },
  Mission: {
    // An end is optional: without one a mission stays open.
    label: ({ get, hasPassed }): MissionLabel => {
      if (get('isAccomplished')) return 'clear';
      const end = get<number>('expiredAt');
      return end && hasPassed(end) ? 'expired' : 'new';
    },
  },
  Patron: {
    continueMonth: ({ get, monthsSince }) => {
      const since = get<number>('createdAt');
      return since ? monthsSince(since) : null;
    },
  },
  Post: {
    formattedPublishedAt: ({ get, dependOnWords }) => {
      dependOnWords();
      const time = get<number>('publishedAt');
      return time ? DateUtil.formatDate(time, 'LLAhh:mm').replace('12:', '00:') : null;
    },
    planTitle: ({ get, options }) => {
      const planId = get('planId');
      if (!planId) return '';
      const artist = options.toReference({ __typename: 'Artist', id: get<string>('artistId') ?? '' });
      const plans = get<Target[]>('plans', get<Target>('subscription', artist));
      return (
        get(
          'title',
          plans?.find((plan) => get('planId', plan) === planId),
        ) ?? null
      );
    },
  },
  TicketStatus: {
    canUseTicket: ({ get, hasPassed }) => {
      const end = get<number>('expiredAt');
      return !get('isUsed') && !(end && hasPassed(end));
    },
  },
  Transaction: { formattedTotalBalanceNumber: (fields) => sum(fields, ['balance', 'balanceInPayout']) },
  User: { formattedAccountId: accountId },
  UserAddress: {
    shortAddress,
    fullAddress: (fields) => `${postalCode(fields.get<string>('postalCode') ?? '')}\n${shortAddress(fields)}`,
  },
  UserCollection: {
    totalOwnedItemCount: ({ get }) => (get<Target[]>('ownedItems') ?? []).filter((item) => get('ownedCount', item) !== 0).length,
  },
  UserStepMission: { label: ({ get }): MissionLabel => (get('isAccomplished') ? 'clear' : 'new') },
};

/** A smaller size that doesn't exist is the picture itself. */
const sizeOfPicture: FieldReadFunction = (stored, { readField }) => stored ?? readField('uri');
const pictureSizes = { smallUri: sizeOfPicture, mediumUri: sizeOfPicture, compressedUri: sizeOfPicture };

/** How the cache answers the fields that documents mark with @client, and the few that it shows in another form. */
export function localFieldPolicies({ dependOnWords, hasPassed }: ClockAndLanguage): TypePolicies {
  /** What was stored counts for nothing: a result that went past the cache has null there. */
  const compute =
    (rule: Rule): FieldReadFunction =>
    (_stored, options) => {
      const get = <Value>(name: string, ...from: [Target?]) =>
        from.length ? from[0] && options.readField<Value>(name, from[0]) : options.readField<Value>(name);
      return rule({
        get: get as Fields['get'],
        options,
        hasPassed: (time) => hasPassed(time, options),
        monthsSince: (time) => {
          dependOnWords(options);
          return DateUtil.diff(time, 'month');
        },
        dependOnWords: () => dependOnWords(options),
        viewerId: () => {
          const viewer = options.readField<Reference>('user', { __ref: 'ROOT_QUERY' });
          return viewer && options.readField<string>('id', viewer);
        },
      });
    };

  const toRule =
    ([source, form]: [string, keyof typeof dateForms]): Rule =>
    ({ get, dependOnWords }) => {
      const time = get<number>(source);
      if (form === 'relative') dependOnWords();
      return time ? dateForms[form](time) : null;
    };

  const policies: TypePolicies = {};
  const add = (type: string, field: string, read: FieldReadFunction) => {
    const policy = (policies[type] ??= { fields: {} });
    policy.fields = { ...policy.fields, [field]: { read } };
  };
  const addAll = <Entry>(table: Record<string, Record<string, Entry>>, toRead: (entry: Entry) => FieldReadFunction) => {
    for (const [type, fields] of Object.entries(table))
      for (const [field, entry] of Object.entries(fields)) add(type, field, toRead(entry));
  };

  addAll(dates, (entry) => compute(toRule(entry)));
  addAll(numbers, (sources) => compute((fields) => formatNumber(sum(fields, sources))));
  addAll(rules, compute);
  addAll({ Avatar: pictureSizes, Image: pictureSizes, Resource: pictureSizes }, (read) => read);
  add('GachaItem', 'weight', (stored?: number | null) => `${(100 * (stored ?? 0)).toPrecision(3)}%`);
  return policies;
}
