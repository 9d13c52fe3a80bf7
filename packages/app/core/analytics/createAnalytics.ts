import type { AuthUser } from '../auth/types';
import type { AnalyticsLibrary } from './analyticsLibrary';

type Parameters = Record<string, unknown>;

/** Records what users do. */
export interface AnalyticsFacade {
  track: (event: string, parameters?: Parameters) => void;
  /** A purchase: `{ transaction_id, currency: 'JPY', value, items }`. */
  ecommerce: (parameters: Parameters) => void;
  /** Sets the user of all later events; for a guest it does nothing. */
  identify: (user: AuthUser | null, traits?: Parameters) => void;
  /** Records a view of the current page. */
  page: (properties?: Parameters) => void;
  /** A stored property of the user, by its key. */
  user: (key: string) => unknown;
}

/** In milliseconds: the analytics library loads this much later, so that it doesn't slow down the first screen. */
const loadDelay = 3000;

const loadLibrary = async () => {
  await new Promise((done) => setTimeout(done, loadDelay));
  const { startAnalyticsLibrary } = await import('./analyticsLibrary');
  return startAnalyticsLibrary();
};

/** Queues calls, in their order, until the library has loaded. */
export function createAnalytics(load: () => Promise<AnalyticsLibrary> = loadLibrary): AnalyticsFacade {
  let library: AnalyticsLibrary | undefined;
  const loading = load().then((loaded) => (library = loaded));

  function whenLoaded(act: (library: AnalyticsLibrary) => unknown) {
    // If it can't be loaded, such as offline, nothing is recorded; the user needn't know.
    loading.then(act).catch(() => {});
  }

  return {
    track: (event, parameters) => whenLoaded(({ track }) => track(event, parameters)),
    ecommerce: (parameters) => whenLoaded(({ track }) => track('purchase', parameters)),
    identify(user, traits) {
      if (user) whenLoaded(({ identify }) => identify(user.uid, traits));
    },
    page(properties) {
      const shown = { title: document.title, url: window.location.href, ...properties };
      whenLoaded(({ page }) => page(shown));
    },
    user: (key) => library?.user(key),
  };
}
