import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** Where everybody finds the application's pages. A phone's shell has an origin that means nothing elsewhere. */
export const publicOrigin = EnvironmentConfig.deepLinkUrl || `https://${EnvironmentConfig.domain}`;
