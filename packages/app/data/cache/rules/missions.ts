/*
 * Labels missions by their dates and progress, and keeps the cache in step when a mission is
 * created or deleted. Viewers and artists get their labels from different tests, so the same
 * mission can be "new" to one and "clear" to the other.
 */
import type { MissionLabel } from '../../types/schema.generated';
import type { CacheRules } from '../CacheRules';
import { type Change, isNewestFirst, removeRecord, root } from '../Change';
import { dateAndTime } from '../localFields';

export const missions: CacheRules = {
  fields: {
    Mission: {
      formattedExpiredAt: dateAndTime('expiredAt'),
      formattedCreatedAt: dateAndTime('createdAt'),
      // An end is optional: without one a mission stays open.
      label: ({ get, hasPassed }): MissionLabel => {
        // This comes before the end date, so an accomplished mission does not turn expired.
        if (get('isAccomplished')) return 'clear';
        const end = get<number>('expiredAt');
        return end && hasPassed(end) ? 'expired' : 'new';
      },
      // To its artist, "clear" is a mission that is running.
      artistLabel: ({ get, hasPassed }): MissionLabel => {
        const end = get<number>('expiredAt');
        if (end && hasPassed(end)) return 'expired';
        // A missing start counts as 0, a time long past, so such a mission is already running.
        return hasPassed(get<number>('startedAt') ?? 0) ? 'clear' : 'new';
      },
    },
    UserStepMission: { label: ({ get }): MissionLabel => (get('isAccomplished') ? 'clear' : 'new') },
  },
  merges: {
    // The front is the right place only in lists that begin with the newest.
    createMission: (change: Change) => change.prepend(root, 'artistMissions', change.result, { where: isNewestFirst }),
    deleteMission: removeRecord('Mission'),
  },
};
