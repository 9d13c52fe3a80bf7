import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';

const { artistId, applicationType } = EnvironmentConfig;

/** The home's path: the artist's page, when the build belongs to one artist. */
export function useHomePath() {
  const { routerPages, generatePath } = useRouter();
  return applicationType === 'standalone' ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;
}

/** The path to open after registering: the page of the artist whom the build names, in any kind of build. */
export function useArtistHomePath() {
  const { routerPages, generatePath } = useRouter();
  return artistId ? generatePath(routerPages.ArtistTop, { artistId }) : routerPages.GlobalHome;
}
