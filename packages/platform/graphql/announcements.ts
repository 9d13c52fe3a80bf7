/*
 * Serves announcements to readers and hides those whose createdAt is still ahead of the world
 * clock: the list leaves them out, and a lookup by id answers null for them just as for an unknown
 * id.
 */
import { announcements } from '../world/announcements.ts';
import { now } from '../world/clock.ts';
import type { Resolvers } from './context.ts';
import { type PageInput, page } from './page.ts';

export const announcementResolvers: Resolvers = {
  Query: {
    organizationOfficialNotifications: (_: unknown, { pageInput }: { pageInput?: PageInput }) =>
      page(
        announcements.where(({ createdAt }) => createdAt <= now()),
        pageInput,
        { by: ({ createdAt }) => createdAt },
      ),
    organizationOfficialNotification(_: unknown, { id }: { id: string }) {
      const announcement = announcements.get(id);
      return announcement && announcement.createdAt <= now() ? announcement : null;
    },
  },
};
