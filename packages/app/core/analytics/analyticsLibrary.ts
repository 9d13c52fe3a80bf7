import Analytics from 'analytics';
import { appPackageRecord } from '../config/packageRecords';
import { firebaseAnalyticsPlugin } from './firebaseAnalyticsPlugin';

/** The event library with its one plug-in; both come after the first screen. */
export const startAnalyticsLibrary = () =>
  Analytics({ app: appPackageRecord.name, version: appPackageRecord.version, plugins: [firebaseAnalyticsPlugin()], debug: true });

export type AnalyticsLibrary = Pick<ReturnType<typeof startAnalyticsLibrary>, 'track' | 'identify' | 'page' | 'user'>;
