/*
 * Formats campaign dates and derives the open and entry states, in which a stored flag is asked
 * first and the start time decides the rest.
 */
import type { CacheRules } from '../CacheRules';
import { dateAndTime } from '../localFields';

export const campaigns: CacheRules = {
  fields: {
    ArtistCampaignRanking: { formattedCreatedAt: dateAndTime('createdAt') },
    Campaign: {
      formattedStartedAt: dateAndTime('startedAt'),
      formattedEndedAt: dateAndTime('endedAt'),
      openStatus: ({ get, hasPassed }) => {
        if (get('open')) return 'open';
        // A missing start is read as time 0, so it counts as long past.
        return hasPassed(get<number>('startedAt') ?? 0) ? 'ended' : 'willOpen';
      },
      entryStatus: ({ get, hasPassed }) => {
        if (get('isEntry')) return 'isEntry';
        return hasPassed(get<number>('startedAt') ?? 0) ? 'canNotEntry' : 'canEntry';
      },
    },
    ReceptionPeriod: { formattedEndedAt: dateAndTime('endedAt') },
    UserCampaignRanking: { formattedCreatedAt: dateAndTime('createdAt') },
  },
};
