import { App } from '@capacitor/app';
import { useEffect } from 'react';

/** Removes all listeners of Capacitor's `App` plug-in when the application unmounts. */
export function useAppListenersCleanup() {
  useEffect(
    () => () => {
      void App.removeAllListeners();
    },
    [],
  );
}
