import { accountResolvers } from './graphql/accounts.ts';
import { announcementResolvers } from './graphql/announcements.ts';
import { collectionResolvers } from './graphql/collections.ts';
import type { Resolvers } from './graphql/context.ts';
import { deliveryResolvers } from './graphql/deliveries.ts';
import { gachaResolvers } from './graphql/gachas.ts';
import { itemResolvers } from './graphql/items.ts';
import { membershipResolvers } from './graphql/memberships.ts';
import { pointResolvers } from './graphql/points.ts';
import { ticketResolvers } from './graphql/tickets.ts';
import { fillAnnouncements } from './world/announcements.ts';
import { fillCollections } from './world/demoCollections.ts';
import { fillDeliveries } from './world/demoDeliveries.ts';
import { fillGachas } from './world/demoGachas.ts';
import { fillItems } from './world/demoItems.ts';
import { fillMemberships } from './world/demoMemberships.ts';
import { fillMoney } from './world/demoMoney.ts';
import { fillFans } from './world/fans.ts';
import { fillPeople } from './world/people.ts';
import { fillRemoteConfig } from './world/remoteConfig.ts';
import { fillThemes } from './world/themes.ts';

/** One line for each area of the API. */
export const resolvers: Resolvers[] = [
  accountResolvers,
  announcementResolvers,
  itemResolvers,
  deliveryResolvers,
  collectionResolvers,
  ticketResolvers,
  pointResolvers,
  gachaResolvers,
  membershipResolvers,
];

/** Make the demo records, in this order; `start` is the moment of the world's first start. */
export const demoWorld: ((start: number) => void)[] = [
  fillPeople,
  fillFans,
  fillItems,
  fillDeliveries,
  fillCollections,
  fillGachas,
  fillMoney,
  fillMemberships,
  fillAnnouncements,
  fillRemoteConfig,
  fillThemes,
];
