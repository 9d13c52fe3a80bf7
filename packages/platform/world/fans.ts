import { day } from './clock.ts';
import { users } from './people.ts';

const names =
  'あおい ひなた ゆづき りお かえで つむぎ すばる いつき ことは なぎさ みお しおん あかね ほのか れいな ひびき まひろ ちあき ゆうと さくら たくみ あやね そうた めい りく はるか ことね いおり まなと すず'.split(
    ' ',
  );

const idOf = (index: number) => `fan-${String(index + 1).padStart(2, '0')}`;

/** Demo fans without a login. */
export const fanIds = names.map((_, index) => idOf(index));

/** Names of fans who own nothing and write nothing. They fill the rankings and the lists of members. */
const quietNames = ['夜ふかし', 'はらぺこ', 'ねむたい', '駆けだし'].flatMap((habit) => names.map((name) => habit + name));

export const rankedFanIds = [...names, ...quietNames].map((_, index) => idOf(index));

export function fillFans(start: number) {
  [...names, ...quietNames].forEach((displayName, index) => {
    const id = idOf(index);
    users.put({
      id,
      accountId: id.replace('-', '_'),
      displayName,
      introduction: '',
      avatar: `/storage/people/${id}.${index < names.length ? 'webp' : 'svg'}`,
      email: null,
      createdAt: start - Math.max(60 - index, 1) * day,
    });
  });
}
