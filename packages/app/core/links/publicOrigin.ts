import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** The origin of the application's pages in links. A phone's shell has an origin that means nothing elsewhere. */
export const publicOrigin = EnvironmentConfig.deepLinkUrl || `https://${EnvironmentConfig.domain}`;
