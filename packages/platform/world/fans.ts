import { day } from './clock.ts';
import { users } from './people.ts';

const names =
  'あおい ひなた ゆづき りお かえで つむぎ すばる いつき ことは なぎさ みお しおん あかね ほのか れいな ひびき まひろ ちあき ゆうと さくら たくみ あやね そうた めい りく はるか ことね いおり まなと すず'.split(
    ' ',
  );

/** Fans whom one meets but nobody signs in as. */
export const fanIds = names.map((_, place) => `fan-${String(place + 1).padStart(2, '0')}`);

export function fillFans(start: number) {
  names.forEach((displayName, place) => {
    const id = fanIds[place] as string;
    users.put({
      id,
      accountId: id.replace('-', '_'),
      displayName,
      introduction: '',
      avatar: `/storage/people/${id}.webp`,
      email: null,
      createdAt: start - (60 - place) * day,
    });
  });
}
