import { getAnalytics, logEvent, setUserId, setUserProperties } from 'firebase/analytics';
import { getFirebaseApp } from '../auth/firebaseApp';
import type { EventService } from './EventService';

export function startWebEventService(): EventService {
  const analytics = getAnalytics(getFirebaseApp());
  return {
    logEvent: (name, parameters) => logEvent(analytics, name, parameters),
    setUserId: (id) => setUserId(analytics, id),
    setUserProperty: (name, value) => setUserProperties(analytics, { [name]: value }),
  };
}
