import { App } from '@capacitor/app';
import { useEffect } from 'react';

export function useAppListenersCleanup() {
  useEffect(
    () => () => {
      void App.removeAllListeners();
    },
    [],
  );
}
