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
      const { title, url } = properties;
      const view =
        getPlatform() === 'web'
          ? { firebase_screen: title, firebase_screen_class: url }
          : // The native SDKs drop parameters that begin with "firebase_", and views with a longer value.
            { screen_name: String(title).slice(0, 100), screen_class: String(url).slice(0, 100) };
      (await service).logEvent('screen_view', view);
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
  if (getPlatform() === 'web') return (await import('./webEventService')).webEventService;
  return (await import('./nativeEventService')).nativeEventService;
}
