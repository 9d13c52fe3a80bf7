/*
 * Stores the plans, then signs up demo users and backdates their memberships. `join` has
 * `startMembership` create a membership and `changePatron` overwrite its dates, counted back from
 * `start`. The plans are stored first because `join` throws for a plan it cannot find, and
 * `fillMembers` adds the `member-` users before they join.
 */
import { day } from './clock.ts';
import { deliveryContacts } from './deliveries.ts';
import { rankedFanIds } from './fans.ts';
import { followId, follows } from './follows.ts';
import { changePatron, monthsAfter, type Plan, plans, startMembership } from './memberships.ts';
import { users } from './people.ts';

const demoPlans: Omit<Plan, 'status'>[] = [
  {
    id: 'plan-light',
    artistId: 'artist-1',
    title: 'ライトプラン',
    content: '・メンバー限定のポストとコミュニティ\n・メンバー限定アイテムの購入',
    amount: 500,
    appstore: { productId: 'ios.membership.light' },
    playstore: { productId: 'android.membership.light' },
  },
  {
    id: 'plan-standard',
    artistId: 'artist-1',
    title: 'スタンダードプラン',
    content: '・ライトプランの特典すべて\n・メンバー限定ライブ配信\n・毎月、ガチャチケットを3枚プレゼント',
    amount: 1000,
    appstore: { productId: 'ios.membership.standard' },
  },
  {
    id: 'plan-premium',
    artistId: 'artist-1',
    title: 'プレミアムプラン Lirelといっしょに夜ふかしする会',
    content: '・スタンダードプランの特典すべて\n・月に一度の少人数オンライン会\n・誕生日に手書きのメッセージカード',
    amount: 5000,
  },
  {
    id: 'plan-minamo',
    artistId: 'artist-2',
    title: 'みなもクラブ',
    content: '・メンバー限定のポスト\n・デモ音源の先行公開',
    amount: 800,
  },
];

export function fillMemberships(start: number) {
  for (const plan of demoPlans) plans.put({ ...plan, status: 'active' });

  const join = (userId: string, planId: string, months: number, more = {}) => {
    const plan = plans.get(planId);
    if (!plan) throw new Error(`There is no plan "${planId}".`);
    // With 5 months, the membership began five months and ten days before `start`. The running
    // period began about ten days before `start` and ends about twenty days after it, so `start`
    // lies within it.
    const createdAt = monthsAfter(start, -months) - 10 * day;
    const [periodStart, expiredAt] = [monthsAfter(createdAt, months), monthsAfter(createdAt, months + 1)];
    // `more` comes last, so a caller can also replace the dates.
    changePatron(startMembership(userId, plan).id, { createdAt, periodStart, expiredAt, ...more });
  };
  join('user-rich', 'plan-standard', 5);
  join('user-rich', 'plan-minamo', 2, { cancelAtPeriodEnd: true });
  join('user-other', 'plan-light', 1, { store: 'app_store' });

  // More members for the artist's lists. They have no card, so a phone's store has sold them their membership.
  const store = 'app_store';
  // The ages run from 1 to 14 months and then repeat.
  rankedFanIds.slice(0, extraMemberCount).forEach((userId, index) => join(userId, 'plan-light', (index % 14) + 1, { store }));
  fillMembers(start);
  // The number is both the id suffix and the age: `member-3` joined three months and ten days
  // before `start`, `member-0` ten days before.
  for (let months = 0; months < 5; months += 1) join(`member-${months}`, 'plan-standard', months, { store });
  join('member-bare', 'plan-standard', 6, { store });
  join('member-long', 'plan-standard', 7, { store });
}

/**
 * Read when `fillMemberships` runs, so that function must not be called before this module has
 * finished loading.
 */
const extraMemberCount = 45;

/** Members with all their data, one without any, and one with a very long name full of markup. */
function fillMembers(start: number) {
  const displayNames = 'みずき つばさ ひより あさひ こはる'.split(' ');
  // Here `months` is the index of the name. It goes into the birthday as a single digit,
  // `1992-03-01` for index 2, so the pattern holds for at most nine names.
  displayNames.forEach((displayName, months) => {
    const id = `member-${months}`;
    users.put({
      id,
      accountId: `member_${months}`,
      displayName,
      introduction: '',
      avatar: `/storage/people/${id}.svg`,
      email: months ? `${id}@example.com` : 'r&d?100%@example.com',
      gender: months % 2 ? 'female' : 'male',
      birthday: `199${months}-0${months + 1}-01`,
      createdAt: start - 200 * day,
    });
    deliveryContacts.put({
      id,
      fullName: `星川 ${displayName}`,
      phoneNumber: `0900000000${months}`,
      address: {
        postalCode: `10000${months}0`,
        prefecture: '東京都',
        city: '星見市ひかり町',
        line1: `${months + 1}-2-3`,
        line2: months % 2 ? 'メゾン・ド・ルミエール 205' : '',
      },
    });
    // Of these five, `member-1` and `member-3` follow the artist.
    if (months % 2) follows.put({ id: followId(id, 'artist-1'), userId: id, artistId: 'artist-1', createdAt: start - 100 * day });
  });
  const [bare, long] = ['member-bare', 'member-long'].map((id) => ({
    id,
    accountId: id.replace('-', '_'),
    introduction: '',
    avatar: null,
    email: `${id}@example.com`,
    createdAt: start - 200 * day,
  }));
  users.put({ ...bare, displayName: 'なぎ' });
  // Six characters repeated seven times make 42, cut to 40.
  users.put({
    ...long,
    displayName: `<b>"R&B"</b> {{month}} ${'ながいなまえ'.repeat(7).slice(0, 40)}`,
    avatar: '/storage/people/member-long.svg',
  });
}
