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

/** Passes each event on to the analytics service: in the phones' shells through their plug-in, in browsers through the SDK. */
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
