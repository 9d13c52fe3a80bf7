import { useEffect } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';

/** Sets the text colour of the phone's status bar, so that it is readable on the application's background. */
export function useStatusBarStyle() {
  useEffect(() => {
    if (getPlatform() === 'web') return;
    import('@capacitor/status-bar')
      .then(({ StatusBar, Style }) => StatusBar.setStyle({ style: EnvironmentConfig.theme.dark ? Style.Dark : Style.Light }))
      .catch(() => undefined); // it is only a colour
  }, []);
}
