import { findTenant } from '../../../scripts/buildInput.ts';
import { type Account, createAccount, hashPassword } from './accounts.ts';
import { day } from './clock.ts';
import { linkedProvider } from './socialPeople.ts';
import { type Row, table } from './store.ts';

export const organizationId = 'org-velmiranoste-001';
export const hasSeveralArtists = () => findTenant().applicationType !== 'standalone';
export const hasLiveStreams = () => findTenant().custom.modules.liveStream;

const demoPassword = 'demo-password-1';

/** On or off per channel; what is missing counts as off. */
interface Channels {
  email?: boolean;
  push?: boolean;
}

export type Notifications = Record<string, Record<string, Channels>>;

export type WalletType = 'metamask' | 'web3auth';

interface LinkedWallet {
  address: string;
  walletType: WalletType;
  connectedAt: number;
}

interface Person extends Row {
  accountId: string;
  displayName: string;
  introduction: string;
  /** URL in the file storage, or null for the app's own placeholder. */
  avatar: string | null;
  createdAt: number;
  /** The wallet linked for NFTs. Somebody who is both fan and artist has one for each role. */
  cryptoWallet?: LinkedWallet;
}

export interface User extends Person {
  email: string | null;
  gender?: 'female' | 'male';
  /** A day: "2001-04-30". */
  birthday?: string;
  settings?: { notifications?: Notifications; follow?: { autoFollow: boolean }; privacy?: { item: boolean } };
  /** Ids of the fans and artists whom this fan has blocked. */
  blockedUsers?: string[];
}

/** An image on an artist's home that links to a page of the application, to another site, or nowhere. */
export interface Banner {
  thumbnail: string;
  link: { innerPath?: string; externalUrl?: string } | null;
}

interface BankAccount {
  id: string;
  accountHolderName: string;
  accountHolderType: string;
  bankName: string;
  last4: string;
  routingNumber: string;
}

export interface BusinessAddress {
  postalCode: string;
  state: string;
  city: string;
  town: string;
  line1: string;
  line2: string;
}

/** Who is in charge of an artist's business. */
export interface Business {
  lastNameKanji: string;
  firstNameKanji: string;
  lastNameKana: string;
  firstNameKana: string;
  gender: 'male' | 'female';
  /** "1999-09-09" */
  birthday: string;
  /** In the international form. */
  phone: string;
  addressKanji: BusinessAddress;
  addressKana: BusinessAddress;
}

export interface Artist extends Person {
  organizationId: string;
  /** How the artist is paid: through the platform, or by bills. */
  paymentType?: 'connect' | 'billing';
  /** Whether the artist can be paid; "active" unless test control says otherwise. */
  status?: string;
  bank?: BankAccount | null;
  business?: Business | null;
  /** By service, as the artist typed them. */
  sns?: Partial<Record<'twitter' | 'tiktok' | 'instagram' | 'facebook' | 'youtube', string>>;
  textLink?: { content: string; uri: string }[];
  banners?: Banner[];
  settings?: { notifications?: Notifications };
}

export const users = table<User>('User');
export const artists = table<Artist>('Artist');

export const isArtist = (account: Account | null | undefined) => Boolean(account?.orgs?.[organizationId]?.artist);

export function isAccountIdTaken(accountId: string, exceptId?: string) {
  const wanted = accountId.toLowerCase();
  const same = (person: Person) => person.id !== exceptId && person.accountId.toLowerCase() === wanted;
  return Boolean(users.find(same) ?? artists.find(same));
}

/** Whether a user has blocked an author; false for guests. */
export const hasBlocked = (userId: string | undefined, authorId: string) =>
  users.get(userId)?.blockedUsers?.includes(authorId) ?? false;

const cleanUps: ((userId: string) => void)[] = [];

/** Registers an area's clean-up for deleted accounts: remove the fan's records, cancel what is still open. */
export const onAccountDeleted = (callback: (userId: string) => void) => void cleanUps.push(callback);

export function removeFan(userId: string) {
  for (const callback of cleanUps) callback(userId);
  users.delete(userId);
}

/** Creates the fan's record for a new account. */
export function createFan(account: Account, preferredAccountId = '') {
  const own = account.id.slice(-8).toLowerCase();
  return users.put({
    id: account.id,
    accountId: preferredAccountId && !isAccountIdTaken(preferredAccountId) ? preferredAccountId : own,
    displayName: account.displayName || own,
    introduction: '',
    // The full-size image, not the small one that a social service returns.
    avatar: account.photoUrl?.replace('_normal', '') ?? null,
    email: account.email,
    createdAt: account.createdAt,
  });
}

const on = { email: true, push: true };
const off = { email: false, push: false };

const allOn: Notifications = {
  campaign: { startCampaign: on, endCampaign: on },
  mission: { newMission: on, replyCommentMission: on },
  threadChannel: { commentThread: on, replyCommentThread: on },
  post: { newPost: on, replyPost: on },
  trade: { requestTrade: on, commentTrade: on, agreedTrade: on, declinedTrade: on },
  liveStream: { startLiveStream: on },
  announcement: { official: on },
};

const demoPeople: (Pick<User, 'id' | 'accountId' | 'displayName' | 'introduction' | 'settings'> & { email: string })[] = [
  {
    id: 'user-rich',
    email: 'rich@example.com',
    accountId: 'demo_rich',
    displayName: 'みのり',
    introduction: 'ライブとカード集めが好きです。交換はお気軽にどうぞ！',
    settings: {
      notifications: {
        ...allOn,
        trade: { ...allOn.trade, agreedTrade: { email: true, push: false } },
        post: { ...allOn.post, newPost: { email: false, push: true } },
      },
      follow: { autoFollow: true },
      privacy: { item: false },
    },
  },
  {
    id: 'user-edge',
    email: 'edge@example.com',
    accountId: 'demo_edge',
    displayName: 'はると',
    introduction: '',
    settings: { notifications: allOn, follow: { autoFollow: false }, privacy: { item: false } },
  },
  { id: 'user-empty', email: 'empty@example.com', accountId: 'demo_empty', displayName: 'そら', introduction: '' },
  {
    id: 'user-other',
    email: 'other@example.com',
    accountId: 'demo_other',
    displayName: 'れん',
    introduction: '交換希望です。',
    // Hides what they own from their public profile.
    settings: { notifications: allOn, follow: { autoFollow: true }, privacy: { item: true } },
  },
  {
    // An artist also reads, collects and comments, under the same id.
    id: 'artist-1',
    email: 'artist@example.com',
    accountId: 'demo_artist',
    displayName: 'Lirel',
    introduction: '',
    settings: { notifications: allOn },
  },
];

export function fillPeople(start: number) {
  const createdAt = start - 200 * day;
  const password = hashPassword(demoPassword);
  const avatarOf = (id: string) => {
    if (id === 'user-empty') return null;
    return id === 'artist-1' ? '/storage/artists/artist-1.webp' : `/storage/people/${id}.webp`;
  };

  artists.put({
    id: 'artist-1',
    accountId: 'demo_artist',
    displayName: 'Lirel',
    introduction:
      'こんばんは、Lirelです。こと座のいちばん明るい星から名前をもらいました。夜ふかしのための歌をつくって、ときどき写真も撮ります。ライブは夏と冬に一度ずつ、配信は月の見える夜に。眠れない人も、早起きの人も、ここで会えたらうれしいです。カードの裏には短い手紙を書いています。',
    avatar: avatarOf('artist-1'),
    // Long enough ago for several years of revenue.
    createdAt: start - 1490 * day,
    organizationId,
    sns: { instagram: 'https://example.com/instagram/lirel', youtube: 'https://example.com/youtube/lirel' },
    textLink: [
      { content: 'ファンレターの宛先', uri: 'https://example.com/letters' },
      { content: '歌詞とコード譜', uri: 'https://example.com/songbook' },
      { content: '古いブログ', uri: "javascript:alert('blog')" },
    ],
    banners: [
      { thumbnail: '/storage/banners/starlight.webp', link: { innerPath: '/gachas/g-either?fan={uid}' } },
      { thumbnail: '/storage/banners/live.webp', link: { externalUrl: 'https://example.com/live?fan={uid}' } },
      {
        thumbnail: '/storage/banners/community.webp',
        link: { innerPath: hasSeveralArtists() ? '/artists/artist-1/threads' : '/threads' },
      },
    ],
    settings: {
      notifications: { post: { replyPost: on }, artistThreadChannel: { newThread: on }, membership: { subscribe: off } },
    },
    bank: {
      id: 'bank-demo',
      accountHolderName: 'ホシノ リラ',
      accountHolderType: 'individual',
      bankName: 'みずほ銀行',
      last4: '4567',
      routingNumber: '0001123',
    },
    business: {
      lastNameKanji: '星野',
      firstNameKanji: 'りら',
      lastNameKana: 'ホシノ',
      firstNameKana: 'リラ',
      gender: 'female',
      birthday: '1996-07-07',
      phone: '+819012345678',
      addressKanji: {
        postalCode: '１５０００４１',
        state: '東京都',
        city: '渋谷区',
        town: '神南',
        line1: '1-2-3',
        line2: 'ベガハイツ201',
      },
      addressKana: {
        postalCode: '１５０００４１',
        state: 'トウキョウト',
        city: 'シブヤク',
        town: 'ジンナン',
        line1: '1-2-3',
        line2: 'ベガハイツ201',
      },
    },
  });
  artists.put({
    id: 'artist-2',
    accountId: 'minamo',
    displayName: 'Minamo',
    introduction: '水辺でピアノを弾いています。',
    avatar: '/storage/artists/artist-2.webp',
    createdAt,
    organizationId,
  });
  for (const person of demoPeople) {
    const avatar = avatarOf(person.id);
    users.put({ ...person, avatar, createdAt });
    createAccount({
      id: person.id,
      email: person.email,
      emailVerified: true,
      password,
      displayName: person.displayName,
      photoUrl: avatar,
      // This fan has linked this Twitter account, so no other fan can link it.
      providers: person.id === 'user-other' ? [linkedProvider('demo_twitter_taken')] : [],
      orgs: person.id === 'artist-1' ? { [organizationId]: { artist: true } } : undefined,
      demo: true,
      createdAt,
    });
  }
}
