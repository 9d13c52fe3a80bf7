/*
 * Lets a viewer read their own notifications, newest first, once their date has come; a guest has
 * no account id to match and finds none.
 */
import { now } from '../world/clock.ts';
import { notifications } from '../world/notifications.ts';
import type { Context, Resolvers } from './context.ts';
import { type PageInput, page } from './page.ts';

/** What has reached the viewer by now. */
const delivered = ({ account }: Context) => notifications.where(({ userId, date }) => userId === account?.id && date <= now());

export const notificationResolvers: Resolvers = {
  Organization: {
    // Searches the delivered rows only, so the id of somebody else's notice gives null.
    notification: (_: unknown, { id }: { id: string }, context) => delivered(context).find((each) => each.id === id) ?? null,
    notifications: (_: unknown, { pageInput }: { pageInput?: PageInput }, context) =>
      page(delivered(context), pageInput, { by: ({ date }) => date }),
  },
};
