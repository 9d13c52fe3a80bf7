import { day, hour } from './clock.ts';
import { type Row, table } from './store.ts';

/** An announcement by the tenant to all users. It is published at `createdAt`. */
interface Announcement extends Row {
  title: string;
  body: string;
  link: string | null;
  createdAt: number;
}

export const announcements = table<Announcement>('OrganizationNotification');

const maintenance = `いつもご利用いただきありがとうございます。
下記の日程でメンテナンスを実施します。メンテナンス中は、すべての機能をご利用いただけません。
詳しくは https://help.example.com/maintenance をご覧ください。

`;
const paragraph = `ガチャ、ショップ、交換、コメントの各機能は、メンテナンスの終了後に順次再開します。終了時刻は作業の状況によって前後することがあります。ご不便をおかけしますが、ご理解とご協力をお願いいたします。

`;

const special: Record<number, Partial<Announcement>> = {
  2: {
    title: '<b>太字</b> & "引用"',
    body: '記号の表示テストです。<img src="x" onerror="document.title=\'broken\'"> ここまでが本文です。',
  },
  8: { title: '特設サイトを公開しました', link: 'https://special.example.com/' },
  9: { title: '年末年始の営業について', body: '' },
  11: { title: '通知の設定をご確認ください', link: '/setting' },
  12: { title: 'メンテナンスのお知らせ', body: (maintenance + paragraph.repeat(40)).slice(0, 3000) },
  13: { title: '新着のお知らせ' },
};

function publicationOffset(number: number) {
  if (number <= 12) return (number - 13) * day;
  // The last thirty are published together; milliseconds keep their order.
  return number === 13 ? hour : day - (43 - number);
}

export function fillAnnouncements(start: number) {
  for (let number = 1; number <= 43; number += 1) {
    announcements.put({
      id: `official-${String(number).padStart(2, '0')}`,
      title: `お知らせ 第${number}号`,
      body: `お知らせの第${number}号です。いつも応援ありがとうございます。`,
      link: null,
      createdAt: start + publicationOffset(number),
      ...special[number],
    });
  }
}
