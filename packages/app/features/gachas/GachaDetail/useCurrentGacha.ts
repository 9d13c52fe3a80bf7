import { useRouter } from '~/core/router/useRouter';
import type { GachaDetailData } from './useGachaDetailData';

/** The gacha in the URL, or the newest if it names none. A swipe to another gacha changes the URL. */
export function useCurrentGacha({ gachas, gachaId, artistId }: Pick<GachaDetailData, 'gachas' | 'gachaId' | 'artistId'>) {
  const { router, routerPages, generatePath } = useRouter();
  const nodes = gachas?.edges.map(({ node }) => node);
  const latestGacha = nodes?.[0];
  const currentGacha = gachaId ? nodes?.find(({ id }) => id === gachaId) : latestGacha;

  return {
    latestGacha,
    currentGacha,
    /** The current gacha's index in the carousel: undefined while the list loads, -1 if the gacha isn't in it. */
    initialSlide: nodes?.findIndex(({ id }) => id === currentGacha?.id),
    handleAfterChange(index: number) {
      const next = nodes?.[index];
      if (!next) return;
      // In a build with several artists, the URL with which this screen was opened may lack the artist.
      const params = { artistId: artistId || next.artistId || '', gachaId: next.id };
      router.replace(generatePath(routerPages.ArtistGachaDetail, params));
    },
  };
}

export type CurrentGacha = NonNullable<ReturnType<typeof useCurrentGacha>['currentGacha']>;
