import { App } from '@capacitor/app';
import { Capacitor, type PluginListenerHandle, registerPlugin } from '@capacitor/core';
import { useEffect } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { publicOrigin } from '~/core/links/publicOrigin';
import { captureError } from '~/core/reports/captureError';
import { deepLinkPath } from '~/core/router/deepLinkPath';
import { openFromOutside } from '~/core/router/openFromOutside';

type LinkListener = (opened: { url: string }) => void;

interface DynamicLinksPlugin {
  addListener: (event: 'deepLinkOpen', listener: LinkListener) => Promise<PluginListenerHandle>;
}

const DynamicLinks = registerPlugin<DynamicLinksPlugin>('FirebaseDynamicLinks');

/** In milliseconds. Shells with the plug-in for short links report each link twice. */
const duplicatePeriod = 2000;

/** Handles deep links: opens the page of a link that the phone has opened with the application. */
export function useDeepLinkListener() {
  useEffect(() => {
    let last = { path: '', at: 0 };
    const open: LinkListener = ({ url }) => {
      const path = deepLinkPath(url);
      const at = Date.now();
      if (path && path === last.path && at - last.at < duplicatePeriod) return;
      last = { path, at };
      if (path) return void openFromOutside(path);
      const { deepLinkUrl } = EnvironmentConfig;
      captureError(
        new Error(`Missing routing path  event.url: ${url} deepLinkUrl: ${deepLinkUrl} path: ${path}`),
        'missingRoutingPath',
      );
    };
    const listening = [
      // Sign-ins use the same event, with other kinds of addresses.
      App.addListener('appUrlOpen', (opened) => opened.url.startsWith(`${publicOrigin}/`) && open(opened)),
      ...(Capacitor.isPluginAvailable('FirebaseDynamicLinks') ? [DynamicLinks.addListener('deepLinkOpen', open)] : []),
    ];
    for (const each of listening) each.catch((error: unknown) => captureError(error, 'deepLinkOpen'));
    return () => {
      for (const each of listening) each.then((listener) => listener.remove()).catch(() => undefined);
    };
  }, []);
}
