import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

/** The tenant's one kind of gacha ticket. */
export const gachaTicketId = `organization:${EnvironmentConfig.organizationId}`;
