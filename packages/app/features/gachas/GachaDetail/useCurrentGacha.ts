import { useRouter } from '~/core/router/useRouter';
import type { GachaDetailData } from './useGachaDetailData';

/** The gacha that the address names, or the newest; a swipe through the list changes the address. */
export function useCurrentGacha({ gachas, gachaId, artistId }: Pick<GachaDetailData, 'gachas' | 'gachaId' | 'artistId'>) {
  const { router, routerPages, generatePath } = useRouter();
  const nodes = gachas?.edges.map(({ node }) => node);
  const latestGacha = nodes?.[0];
  const currentGacha = gachaId ? nodes?.find(({ id }) => id === gachaId) : latestGacha;

  return {
    latestGacha,
    currentGacha,
    /** Where the carousel stands; unset while the list is on its way. */
    initialSlide: nodes?.findIndex(({ id }) => id === currentGacha?.id),
    handleAfterChange(index: number) {
      const next = nodes?.[index];
      if (!next) return;
      // With several artists the first gacha's address may name none.
      const params = { artistId: artistId || next.artistId || '', gachaId: next.id };
      router.replace(generatePath(routerPages.ArtistGachaDetail, params));
    },
  };
}

export type CurrentGacha = NonNullable<ReturnType<typeof useCurrentGacha>['currentGacha']>;
