import { day } from './clock.ts';
import { changePatron, monthsAfter, plans, startMembership, type Plan } from './memberships.ts';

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
    const createdAt = monthsAfter(start, -months) - 10 * day;
    const [periodStart, expiredAt] = [monthsAfter(createdAt, months), monthsAfter(createdAt, months + 1)];
    changePatron(startMembership(userId, plan).id, { createdAt, periodStart, expiredAt, ...more });
  };
  join('user-rich', 'plan-standard', 5);
  join('user-rich', 'plan-minamo', 2, { cancelAtPeriodEnd: true });
  join('user-other', 'plan-light', 1, { store: 'app_store' });
}
