import { App } from '@capacitor/app';
import { useEffect } from 'react';
import { getPlatform } from '~/core/device/platform';
import { closeDialog } from '~/core/router/dialogHistory';
import { useRouter } from '~/core/router/useRouter';

/** Handles Android's back button: closes an open dialog, else goes back, and on the first page exits the application. */
export function useAndroidBackButton() {
  const { goBack } = useRouter().router;
  useEffect(() => {
    if (getPlatform() !== 'android') return;
    const listening = App.addListener('backButton', ({ canGoBack }) => {
      if (closeDialog()) return;
      if (canGoBack) goBack();
      else void App.exitApp();
    });
    return () => void listening.then((listener) => listener.remove());
  }, [goBack]);
}
