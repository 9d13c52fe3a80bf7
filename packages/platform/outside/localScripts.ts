import { socialChannel } from '../identity/consent.ts';

const redirected = ['firebaseinstallations.googleapis.com', 'firebase.googleapis.com'];

/**
 * What some SDKs load from hosts that no setting changes. Runs before the app's own scripts, which know nothing of it:
 * the frame through which a sign-in by pop-up or redirect reports, and two hosts answered by the platform.
 */
function standIns(name: string, hosts: string[]) {
  type Report = (authEvent: unknown) => void;
  const page = window as unknown as Record<string, unknown>;
  const channel = new BroadcastChannel(name); // how a pop-up reports
  const frame = () => ({
    restyle: async () => {},
    ping: async (done: () => void) => done(),
    send() {},
    register(_: string, tell: (message: object) => void) {
      const report: Report = (authEvent) => tell({ type: 'authEvent', authEvent });
      channel.onmessage = ({ data }) => report(data);
      const left = sessionStorage.getItem(name); // how a redirect reports
      sessionStorage.removeItem(name);
      setTimeout(() => report(left ? JSON.parse(left) : { type: 'unknown', error: { code: 'auth/no-auth-event' } }));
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
  const send = window.fetch;
  window.fetch = (input, init) => {
    const url = typeof input === 'string' ? input : '';
    const host = hosts.find((each) => url.startsWith(`https://${each}/`));
    return send(host ? url.replace('https:/', '') : input, init);
  };
}

// Analytics loads its outside script only when the page has none; of this type, none is ever loaded.
const noAnalyticsScript = '<script type="text/plain" src="https://www.googletagmanager.com/gtag/js?l=dataLayer"></script>';

// The runner may wrap functions in a helper that keeps their names; the page needs it too.
const script = `<script>{const __name = (value) => value; (${standIns.toString()})(${JSON.stringify(socialChannel)}, ${JSON.stringify(redirected)});}</script>`;

export const injectLocalScripts = (html: string) => html.replace('<head>', () => `<head>${script}${noAnalyticsScript}`);
