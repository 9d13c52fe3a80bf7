import { App } from '@capacitor/app';
import { useEffect } from 'react';
import { getPlatform } from '~/core/device/platform';
import { closeDialog } from '~/core/router/dialogHistory';
import { useRouter } from '~/core/router/useRouter';

/** The phone's own back button: closes what covers the page, else one step back, and on the first page out of the application. */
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
