import { initializeAnalytics, logEvent, setUserId, setUserProperties } from 'firebase/analytics';
import { getFirebaseApp } from '../auth/firebaseApp';
import { openingUrl } from '../router/location';
import type { EventService } from './EventService';

// At module level, since the SDK refuses a second start with options. By default it sends the first page view itself, but with
// the URL of that moment: an ad that leads to the start page would get no credit.
const analytics = initializeAnalytics(getFirebaseApp(), { config: { send_page_view: false } });
logEvent(analytics, 'page_view', { page_location: openingUrl });

export const webEventService: EventService = {
  logEvent: (name, parameters) => logEvent(analytics, name, parameters),
  setUserId: (id) => setUserId(analytics, id),
  setUserProperty: (name, value) => setUserProperties(analytics, { [name]: value }),
};
