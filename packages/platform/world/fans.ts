import { day } from './clock.ts';
import { users } from './people.ts';

const names =
  'あおい ひなた ゆづき りお かえで つむぎ すばる いつき ことは なぎさ みお しおん あかね ほのか れいな ひびき まひろ ちあき ゆうと さくら たくみ あやね そうた めい りく はるか ことね いおり まなと すず'.split(
    ' ',
  );

const idOf = (place: number) => `fan-${String(place + 1).padStart(2, '0')}`;

/** Demo fans without a login. */
export const fanIds = names.map((_, place) => idOf(place));

/** They own nothing and say nothing; they fill the rankings. */
const quietNames = ['夜ふかし', 'はらぺこ', 'ねむたい', '駆けだし'].flatMap((habit) => names.map((name) => habit + name));

export const rankedFanIds = [...names, ...quietNames].map((_, place) => idOf(place));

export function fillFans(start: number) {
  [...names, ...quietNames].forEach((displayName, place) => {
    const id = idOf(place);
    users.put({
      id,
      accountId: id.replace('-', '_'),
      displayName,
      introduction: '',
      avatar: `/storage/people/${id}.${place < names.length ? 'webp' : 'svg'}`,
      email: null,
      createdAt: start - Math.max(60 - place, 1) * day,
    });
  });
}
