import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { artistTabs } from './artistTabs';
import { createTabNavigation } from './createTabNavigation';

/** An artist's pages. */
export const ArtistNavigationContainer = createTabNavigation(artistTabs, EnvironmentConfig.artistTabs);
