/*
 * Adds formatted dates to notifications and organization notifications, made from their stored
 * dates.
 */
import type { CacheRules } from '../CacheRules';
import { dateAndTime } from '../localFields';

export const notifications: CacheRules = {
  fields: {
    Notification: { formattedDate: dateAndTime('date') },
    OrganizationNotification: { formattedCreatedAt: dateAndTime('createdAt') },
  },
};
