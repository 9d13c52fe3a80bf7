/*
 * Formats the dates of missions, derives their labels, and updates cached mission lists after one
 * is created or deleted.
 */
import type { MissionLabel } from '../../types/schema.generated';
import { type Change, removeRecord, root, startsNew } from '../Change';
import { dateAndTime } from '../localFields';
import type { Subject } from '../Subject';

export const missions: Subject = {
  fields: {
    Mission: {
      formattedExpiredAt: dateAndTime('expiredAt'),
      formattedCreatedAt: dateAndTime('createdAt'),
      // An end is optional: without one a mission stays open.
      label: ({ get, hasPassed }): MissionLabel => {
        // Tested before the end, so an accomplished mission stays `clear` after it expires.
        if (get('isAccomplished')) return 'clear';
        const end = get<number>('expiredAt');
        return end && hasPassed(end) ? 'expired' : 'new';
      },
    },
    UserStepMission: { label: ({ get }): MissionLabel => (get('isAccomplished') ? 'clear' : 'new') },
  },
  merges: {
    // `startsNew` decides which of the cached lists receive the mission.
    createMission: (change: Change) => change.putFirst(root, 'artistMissions', change.result, { isMeant: startsNew }),
    deleteMission: removeRecord('Mission'),
  },
};
