import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { createTabNavigation } from './createTabNavigation';
import { globalTabs } from './globalTabs';

/** The pages that belong to no artist, in builds with several. */
export const GlobalNavigationContainer = createTabNavigation(globalTabs, EnvironmentConfig.globalTabs);
