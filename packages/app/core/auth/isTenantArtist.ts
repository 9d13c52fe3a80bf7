import { EnvironmentConfig } from '../config/EnvironmentConfig';
import type { UserClaims } from './types';

/** Whether the signed-in user is an artist of this build's organization. */
export const isTenantArtist = (claims: UserClaims | null) => Boolean(claims?.orgs?.[EnvironmentConfig.organizationId]?.artist);
