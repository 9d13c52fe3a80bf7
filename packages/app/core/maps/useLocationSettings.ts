import { useState } from 'react';
import { openNativeSettings } from '../device/openNativeSettings';
import { useMessage } from '../messages/useMessage';

/** Opens the phone's settings, where location access can still be allowed; in a browser, a dialog that explains how. */
export function useLocationSettings() {
  const { showError } = useMessage();
  const [open, setOpen] = useState(false);
  return {
    openSettings: () => openNativeSettings({ webSetting: () => setOpen(true) }).catch(showError),
    dialogProps: { open, onClose: () => setOpen(false) },
  };
}
