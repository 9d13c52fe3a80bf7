/*
 * Serves the one organization, found by a fixed id, and passes the stored thumbnail of its banners
 * through picture.
 */
import { picture } from '../storage/service.ts';
import { type OrganizationBanner, organizations } from '../world/organization.ts';
import { organizationId } from '../world/people.ts';
import type { Resolvers } from './context.ts';

export const organizationResolvers: Resolvers = {
  Query: { organization: () => organizations.get(organizationId) },

  OrganizationBanner: { thumbnail: ({ thumbnail }: OrganizationBanner) => picture(thumbnail) },
};
