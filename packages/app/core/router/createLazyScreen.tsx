import { type ComponentType, use, useEffect } from 'react';
import { captureError } from '../device/captureError';
import { ServerErrorPage } from '../frame/ServerErrorPage';
import { handleChunkLoadError } from './handleChunkLoadError';
import { loadBundle } from './loadBundle';

export interface LazyScreen {
  /** Suspends while its bundle is on the way. */
  Screen: ComponentType;
  /** Starts to load. A failure counts only when the screen is opened. */
  prefetch: () => void;
}

/**
 * A screen in a bundle of its own. Unlike React's own lazy component it draws a bundle that is already there at once,
 * and after a failure it tries again at the next visit.
 */
export function createLazyScreen<Name extends string>(load: () => Promise<Record<Name, ComponentType>>, name: Name): LazyScreen {
  let Loaded: ComponentType | undefined;
  let loading: Promise<ComponentType> | undefined;
  let opening: Promise<ComponentType> | undefined;

  function fetchBundle() {
    loading ??= loadBundle(load).then(
      (exports) => (Loaded = exports[name]),
      (error) => {
        loading = undefined;
        throw error;
      },
    );
    return loading;
  }

  function FailedScreen() {
    useEffect(
      () => () => {
        opening = undefined;
      },
      [],
    );
    return <ServerErrorPage useNextRouter={false} />;
  }

  async function open(): Promise<ComponentType> {
    try {
      return await fetchBundle();
    } catch (error) {
      if (await handleChunkLoadError(error)) return new Promise(() => {}); // the page is about to reload
      captureError(error, 'lazyScreen');
      return FailedScreen;
    }
  }

  return {
    Screen: function LazyScreen() {
      // Whoever has once waited for the bundle reads it from that promise again; React counts on it.
      const Component = opening ? use(opening) : (Loaded ?? use((opening = open())));
      return <Component />;
    },
    prefetch: () => void fetchBundle().catch(() => {}),
  };
}
