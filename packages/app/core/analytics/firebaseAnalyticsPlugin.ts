import { getApps } from 'firebase/app';
import { getPlatform } from '../device/platform';
import type { EventService } from './EventService';

interface Call {
  payload: {
    event: string;
    properties: Record<string, unknown>;
    userId?: string | null;
    anonymousId?: string | null;
    traits?: Record<string, unknown>;
  };
}

/** Plug-in for `analytics` that sends events to Firebase: by its SDK in browsers, by a Capacitor plug-in in the native shells. */
export function firebaseAnalyticsPlugin(service = loadService()) {
  return {
    name: 'firebase-analytics-plugin',
    config: {},
    loaded: () => getApps().length > 0,

    async track({ payload: { event, properties } }: Call) {
      (await service).logEvent(event, properties);
    },

    async page({ payload: { properties } }: Call) {
      (await service).logEvent('screen_view', { firebase_screen: properties.title, firebase_screen_class: properties.url });
    },

    async identify({ payload: { userId, anonymousId, traits = {} } }: Call) {
      const { setUserId, setUserProperty } = await service;
      const id = userId || anonymousId;
      if (id) setUserId(id);
      for (const [name, value] of Object.entries(traits)) setUserProperty(name, value);
    },
  };
}

async function loadService(): Promise<EventService> {
  if (getPlatform() === 'web') return (await import('./webEventService')).startWebEventService();
  return (await import('./nativeEventService')).nativeEventService;
}
