import { accountResolvers } from './graphql/accounts.ts';
import { announcementResolvers } from './graphql/announcements.ts';
import type { Resolvers } from './graphql/context.ts';
import { fillAnnouncements } from './world/announcements.ts';
import { fillPeople } from './world/people.ts';
import { fillRemoteConfig } from './world/remoteConfig.ts';
import { fillThemes } from './world/themes.ts';

/** One line for each area of the API. */
export const resolvers: Resolvers[] = [accountResolvers, announcementResolvers];

/** Make the demo records, in this order; `start` is the moment of the world's first start. */
export const demoWorld: ((start: number) => void)[] = [fillPeople, fillAnnouncements, fillRemoteConfig, fillThemes];
