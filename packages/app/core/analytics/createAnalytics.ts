import type { AuthUser } from '../auth/types';
import type { AnalyticsLibrary } from './analyticsLibrary';

type Parameters = Record<string, unknown>;

/** Records what users do. */
export interface AnalyticsFacade {
  track: (event: string, parameters?: Parameters) => void;
  /** A purchase: `{ transaction_id, currency: 'JPY', value, items }`. */
  ecommerce: (parameters: Parameters) => void;
  /** Who the events are about from now on; a guest changes nothing. */
  identify: (user: AuthUser | null, traits?: Parameters) => void;
  /** The page that is shown now. */
  page: (properties?: Parameters) => void;
  /** A fact about the user that the library holds, by its key. */
  user: (key: string) => unknown;
}

/** For this many milliseconds the first screen has the network to itself; the analytics library is loaded after that. */
const headStart = 3000;

const loadLibrary = async () => {
  await new Promise((done) => setTimeout(done, headStart));
  const { startAnalyticsLibrary } = await import('./analyticsLibrary');
  return startAnalyticsLibrary();
};

/** Takes calls at once and keeps them, in their order, until the library has arrived. */
export function createAnalytics(load: () => Promise<AnalyticsLibrary> = loadLibrary): AnalyticsFacade {
  let library: AnalyticsLibrary | undefined;
  const arriving = load().then((arrived) => (library = arrived));

  function tell(act: (library: AnalyticsLibrary) => unknown) {
    // Without the library, offline for instance, nothing is counted; the user needn't know.
    arriving.then(act).catch(() => {});
  }

  return {
    track: (event, parameters) => tell(({ track }) => track(event, parameters)),
    ecommerce: (parameters) => tell(({ track }) => track('purchase', parameters)),
    identify(user, traits) {
      if (user) tell(({ identify }) => identify(user.uid, traits));
    },
    page(properties) {
      const shown = { title: document.title, url: window.location.href, ...properties };
      tell(({ page }) => page(shown));
    },
    user: (key) => library?.user(key),
  };
}
