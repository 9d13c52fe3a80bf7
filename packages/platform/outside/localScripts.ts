import { socialChannel } from '../identity/consent.ts';

const redirected = ['firebaseinstallations.googleapis.com', 'firebase.googleapis.com'];

/**
 * Replaces what the Firebase SDKs load from Google's hosts, which no setting changes: the iframe that reports a sign-in by pop-up
 * or redirect, and two APIs, whose requests go to the platform. Runs in the page, before the application's own scripts.
 */
function stubGoogleHosts(name: string, hosts: string[]) {
  type Report = (authEvent: unknown) => void;
  const page = window as unknown as Record<string, unknown>;
  const channel = new BroadcastChannel(name); // how a pop-up reports
  const frame = () => ({
    restyle: async () => {},
    ping: async (done: () => void) => done(),
    send() {},
    register(_: string, handler: (message: object) => void) {
      const report: Report = (authEvent) => handler({ type: 'authEvent', authEvent });
      channel.onmessage = ({ data }) => report(data);
      const stored = sessionStorage.getItem(name); // how a redirect reports
      sessionStorage.removeItem(name);
      setTimeout(() => report(stored ? JSON.parse(stored) : { type: 'unknown', error: { code: 'auth/no-auth-event' } }));
    },
  });
  page.gapi = {
    iframes: {
      Iframe() {},
      CROSS_ORIGIN_IFRAMES_FILTER: 0,
      getContext: () => ({ open: (_: unknown, ready: (opened: object) => unknown) => ready(frame()) }),
    },
  };

  page.FIREBASE_REMOTE_CONFIG_URL_BASE = location.origin;
  const originalFetch = window.fetch;
  window.fetch = (input, init) => {
    const url = typeof input === 'string' ? input : '';
    const host = hosts.find((each) => url.startsWith(`https://${each}/`));
    return originalFetch(host ? url.replace('https:/', '') : input, init);
  };
}

// Firebase Analytics adds its script only if the page has none. The browser never loads this one, because of its type.
const noAnalyticsScript = '<script type="text/plain" src="https://www.googletagmanager.com/gtag/js?l=dataLayer"></script>';

// tsx may wrap functions in a helper, `__name`, which the page then needs too.
const script = `<script>{const __name = (value) => value; (${stubGoogleHosts.toString()})(${JSON.stringify(socialChannel)}, ${JSON.stringify(redirected)});}</script>`;

/** Adds these scripts to the entry page when the local platform serves it. No build contains them. */
export const injectLocalScripts = (html: string) => html.replace('<head>', () => `<head>${script}${noAnalyticsScript}`);
