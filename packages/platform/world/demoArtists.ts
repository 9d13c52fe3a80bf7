import { day } from './clock.ts';
import { artists, hasSeveralArtists, organizationId } from './people.ts';

const names = [
  ...['ユウナギ', 'Sorato', '灯台もりびと', 'Mizuiro Radio', 'コトノハ便', 'Asahi no Niwa', '月あかり商店', 'Paper Comet'],
  ...[
    'ねむり鳥',
    'Hoshikuzu Post',
    '雨傘カルテット',
    'Tsukimi Soda',
    'ひなげしの窓',
    'Kaze no Hashi',
    '銀河の縁側',
    'Lumina Oto',
  ],
  ...[
    '青い自転車と、海まで続く長い坂道',
    'Minato Lamp',
    '小さな灯',
    'Yoru no Piano',
    'はちみつ天文台',
    'Kumo Atelier',
    '七色の切符',
  ],
  ...[
    'Oboro',
    'ガラスの足音',
    'Nagi & Sui',
    '風見どりの家',
    'Toki no Kagi',
    'さざなみ文庫',
    'Amane Lilt',
    '冬のソーダ水',
    'Hinata Loop',
  ],
  ...[
    '夜更けの植物園',
    'Kotori Signal',
    'まどろみ電車',
    'Shiro no Ato',
    '星めぐり食堂',
    'Mado',
    'すみれ色の手紙',
    'Ito to Hari',
    '朝霧の塔',
  ],
  ...['Komorebi Drive', 'はじめの一音'],
];

const introductions = [
  'ギターと歌。週末は路上にいます。',
  '眠れない夜のための音楽をつくっています。',
  '三人組です。新曲できました！',
  '',
];

/** `artist-3` to `artist-45`, for the build with several artists. The last one has only just begun. */
export function fillArtists(start: number) {
  if (!hasSeveralArtists()) return;
  names.forEach((displayName, index) => {
    const number = index + 3;
    const id = `artist-${number}`;
    const isNew = index === names.length - 1;
    const avatar = number <= 6 ? `/storage/artists/${id}.webp` : `/storage/people/${id}.svg`;
    artists.put({
      id,
      accountId: `artist_${number}`,
      displayName,
      introduction: isNew ? '' : (introductions[index % introductions.length] ?? ''),
      avatar: isNew ? null : avatar,
      createdAt: start - (isNew ? 0 : 190 - index) * day,
      organizationId,
    });
  });
}
