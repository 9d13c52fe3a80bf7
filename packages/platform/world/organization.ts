import { type Banner, hasSeveralArtists, organizationId } from './people.ts';
import { type Row, table } from './store.ts';

export interface OrganizationBanner extends Banner {
  /** The text written in the image. */
  text: string;
  order: number;
}

/** The tenant, and what it shows on the home of all artists. */
interface Organization extends Row {
  banners: OrganizationBanner[];
  topDisplayArtistIds: string[];
}

export const organizations = table<Organization>('Organization');

const banners: OrganizationBanner[] = [
  { text: '夏の音楽祭', thumbnail: 'festival', link: { innerPath: '/officialInformation' } },
  { text: '遠くのファンへ届ける手紙', thumbnail: 'letters', link: { externalUrl: 'https://example.com/letters?fan={uid}' } },
  { text: 'はじめてのカード交換', thumbnail: 'trading', link: { innerPath: '/events/mission?fan={uid}' } },
].map((banner, index) => ({ ...banner, thumbnail: `/storage/banners/${banner.thumbnail}.webp`, order: index + 1 }));

/** The artists on the home, in an order of their own. One of them is blocked by a fan, and one doesn't exist any more. */
const chosen = [7, 3, 12, 1, 28, 5, 9, 16, 2, 21, 4, 33, 10, 6, 19, 99, 24, 8, 14, 41, 11, 17, 30, 22, 13];

export function fillOrganization() {
  organizations.put({
    id: organizationId,
    banners: hasSeveralArtists() ? banners : [],
    topDisplayArtistIds: hasSeveralArtists() ? chosen.map((number) => `artist-${number}`) : [],
  });
}
