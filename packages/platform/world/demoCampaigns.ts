import { type Campaign, type CampaignRankingType, campaignEntries, campaigns, entryId } from './campaigns.ts';
import { day, hour } from './clock.ts';
import { fanIds } from './fans.ts';
import { artists } from './people.ts';

type Seed = Pick<Campaign, 'id' | 'title' | 'rankingType'> & Partial<Campaign>;

const drawAndBuy = [
  { type: 'gacha_roll', point: 10 },
  { type: 'item_buy', point: 5 },
];

/** Newest first. */
const seeds: Seed[] = [
  { id: 'campaign-both', title: '光のリレー', rankingType: 'both' },
  { id: 'campaign-artists', title: 'はじまりのライブ', rankingType: 'artist' },
  { id: 'campaign-fans', title: 'お月見キャンペーン', rankingType: 'user' },
  {
    id: 'campaign-rarity',
    title: '星の海ランキング',
    rankingType: 'user',
    acquisitionPoints: [
      { type: 'item_rarity_common', point: 1 },
      { type: 'item_rarity_rare', point: 5 },
      { type: 'item_rarity_superrare', point: 20 },
    ],
  },
  { id: 'campaign-empty', title: 'おたより大募集', rankingType: 'both' },
  { id: 'campaign-over', title: '光のリレー 秋の部', rankingType: 'user' },
];

const pictures = ['relay', 'first-live', 'moon', 'summer', 'letters'];
const furtherCount = 45;

const description = [
  '期間中にガチャを回したりアイテムを購入したりすると、ポイントがたまります。',
  '上位に入賞された方には、Lirelからのメッセージカードをお届けします。',
  '集計は一時間ごとに行われます。',
].join('\n');

/** The campaigns that artists can still enter. */
const contests: (start: number) => (Seed & Pick<Campaign, 'startedAt' | 'entryCondition'>)[] = (start) => [
  {
    id: 'contest-six',
    title: '冬のカードコンテスト',
    rankingType: 'artist',
    startedAt: start + 7 * day,
    entryCondition: {
      description: 'スーパーレア1枚、レア1枚、ノーマル4枚のカードを登録してください。',
      cards: { superrare: 1, rare: 1, common: 4 },
    },
  },
  {
    id: 'contest-bare',
    title: 'はじめてのデザインコンテスト',
    rankingType: 'artist',
    startedAt: start + 5 * day,
    entryCondition: {
      description: 'レア1枚、ノーマル1枚のカードを登録してください。',
      cards: { rare: 1, common: 1 },
      withoutTemplate: ['rare'],
    },
  },
  {
    id: 'contest-none',
    title: 'だれでも参加コンテスト',
    rankingType: 'artist',
    startedAt: start + 4 * day,
    entryCondition: { description: 'カードの登録は不要です。', cards: {} },
  },
  {
    id: 'contest-two',
    title: 'ふたりの星コンテスト',
    rankingType: 'artist',
    startedAt: start + 3 * day,
    entryCondition: { description: 'レア1枚、ノーマル1枚のカードを登録してください。', cards: { rare: 1, common: 1 } },
  },
  {
    id: 'contest-in',
    title: 'あしたのスターコンテスト',
    rankingType: 'artist',
    startedAt: start + day,
    entryCondition: { description: 'レア1枚のカードを登録してください。', cards: { rare: 1 } },
  },
];

/** Enters artists or fans in a campaign, the best first. */
function enter(campaignId: string, type: CampaignRankingType, rankerIds: string[]) {
  rankerIds.forEach((rankerId, index) =>
    campaignEntries.put({ id: entryId(campaignId, type, rankerId), campaignId, type, rankerId, point: 4500 - index * 90 }),
  );
}

export function fillCampaigns(start: number) {
  const further = Array.from({ length: furtherCount }, (_, index): Seed => {
    const number = String(index + 1).padStart(2, '0');
    const { title } = seeds[(index + 1) % pictures.length];
    return { id: `campaign-${number}`, title: `${title} 第${furtherCount - index}回`, rankingType: 'user' };
  });
  [...seeds, ...further, ...contests(start)].forEach((seed, index) =>
    campaigns.put({
      description,
      thumbnail: `/storage/campaigns/${pictures[index % pictures.length]}.webp`,
      startedAt: start - (index + 1) * 12 * hour,
      endedAt: start + 30 * day,
      acquisitionPoints: drawAndBuy,
      countedAt: start - hour,
      ...seed,
    }),
  );
  campaigns.patch('campaign-over', { startedAt: start - 40 * day, endedAt: start - 10 * day, countedAt: start - 10 * day });

  enter('contest-in', 'artist', ['artist-1']);

  const artistIds = artists.all().map(({ id }) => id);
  enter('campaign-both', 'artist', artistIds);
  enter('campaign-both', 'user', [...fanIds.slice(0, 11), 'user-rich', 'user-other']);
  enter('campaign-artists', 'artist', artistIds.toReversed());
  enter('campaign-fans', 'user', [...fanIds.slice(0, 2), 'user-rich', 'user-other', ...fanIds.slice(2), 'user-edge']);
  enter('campaign-rarity', 'user', ['user-other', ...fanIds.slice(0, 5)]);
  enter('campaign-over', 'user', ['user-rich', ...fanIds.slice(0, 9)]);
}
