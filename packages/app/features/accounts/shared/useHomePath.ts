import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';

const { artistId, applicationType } = EnvironmentConfig;

/** Where a fan begins: with the artist, when the build belongs to one. */
export function useHomePath() {
  const { routerPages, generatePath } = useRouter();
  return applicationType === 'standalone' ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;
}

/** Where a fan goes on after registering: to the artist whom the build names, in any kind of build. */
export function useArtistHomePath() {
  const { routerPages, generatePath } = useRouter();
  return artistId ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;
}
