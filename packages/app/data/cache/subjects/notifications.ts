/*
 * Formats the times of both kinds of notification as date and time.
 */
import { dateAndTime } from '../localFields';
import type { Subject } from '../Subject';

export const notifications: Subject = {
  fields: {
    Notification: { formattedDate: dateAndTime('date') },
    OrganizationNotification: { formattedCreatedAt: dateAndTime('createdAt') },
  },
};
