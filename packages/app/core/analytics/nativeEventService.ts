/*
 * Passes events to Firebase Analytics through the Capacitor plug-in, whose calls take one object
 * and return promises that aren't awaited.
 */
import { FirebaseAnalytics } from '@capacitor-firebase/analytics';
import type { EventService } from './EventService';

export const nativeEventService: EventService = {
  logEvent: (name, params) => void FirebaseAnalytics.logEvent({ name, params }),
  setUserId: (userId) => void FirebaseAnalytics.setUserId({ userId }),
  // Values are sent as text: 5 becomes "5".
  setUserProperty: (key, value) => void FirebaseAnalytics.setUserProperty({ key, value: String(value) }),
};
