/*
 * Listens to the native plug-in's event while the component that uses the hook is mounted, and
 * pushes the page that `deepLinkPath` finds in each URL. A URL without a path is reported instead.
 */
import { type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import { useEffect } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { captureError } from '../device/captureError';
import { useRouter } from '../router/useRouter';
import { deepLinkPath } from './deepLinkPath';

interface DynamicLinksPlugin {
  addListener: (event: 'deepLinkOpen', listener: (opened: { url: string }) => void) => Promise<PluginListenerHandle>;
}

const DynamicLinks = registerPlugin<DynamicLinksPlugin>('FirebaseDynamicLinks');

/** Opens the page of the link by which the phone has opened the application. */
export function useDeepLinkListener() {
  const { router } = useRouter();
  const { push } = router;

  useEffect(() => {
    const listening = DynamicLinks.addListener('deepLinkOpen', ({ url }) => {
      const path = deepLinkPath(url);
      // Empty only when nothing follows the base address. An address that isn't ours comes back as
      // "/404" and is pushed too.
      if (path) return push(path);
      const { deepLinkUrl } = EnvironmentConfig;
      captureError(
        new Error(`Missing routing path  event.url: ${url} deepLinkUrl: ${deepLinkUrl} path: ${path}`),
        'missingRoutingPath',
      );
    });
    listening.catch((error: unknown) => captureError(error, 'deepLinkOpen'));
    // The handle comes by promise, so an unmount before that still removes the listener once it
    // arrives.
    return () => void listening.then((listener) => listener.remove()).catch(() => undefined);
  }, [push]);
}
