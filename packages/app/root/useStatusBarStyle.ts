import { useEffect } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';

/** Keeps the iPhone's clock and battery readable on the application's background. */
export function useStatusBarStyle() {
  useEffect(() => {
    if (getPlatform() !== 'ios') return;
    import('@capacitor/status-bar')
      .then(({ StatusBar, Style }) => StatusBar.setStyle({ style: EnvironmentConfig.theme.dark ? Style.Dark : Style.Light }))
      .catch(() => undefined); // it is only a colour
  }, []);
}
