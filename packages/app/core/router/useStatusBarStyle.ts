import { useEffect } from 'react';
import { EnvironmentConfig } from '../config/EnvironmentConfig';

/** Keeps the iPhone's clock and battery readable on the application's background. */
export function useStatusBarStyle(platform: string | undefined) {
  useEffect(() => {
    if (platform !== 'ios') return;
    import('@capacitor/status-bar')
      .then(({ StatusBar, Style }) => StatusBar.setStyle({ style: EnvironmentConfig.theme.dark ? Style.Dark : Style.Light }))
      .catch(() => undefined); // it is only a colour
  }, [platform]);
}
