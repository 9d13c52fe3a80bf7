import { useEffect } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';

/** Keeps the phone's clock and battery readable on the application's background, which lies below them. */
export function useStatusBarStyle() {
  useEffect(() => {
    if (getPlatform() === 'web') return;
    import('@capacitor/status-bar')
      .then(({ StatusBar, Style }) => StatusBar.setStyle({ style: EnvironmentConfig.theme.dark ? Style.Dark : Style.Light }))
      .catch(() => undefined); // it is only a colour
  }, []);
}
