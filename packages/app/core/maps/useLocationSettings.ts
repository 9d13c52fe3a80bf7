import { useState } from 'react';
import { openNativeSettings } from '../device/openNativeSettings';
import { useMessage } from '../messages/useMessage';

/** The way to allow the position after all: the phone's settings, or `LocationPermissionModal`, which tells how a browser does it. */
export function useLocationSettings() {
  const { showError } = useMessage();
  const [open, setOpen] = useState(false);
  return {
    openSettings: () => openNativeSettings({ webSetting: () => setOpen(true) }).catch(showError),
    dialogProps: { open, onClose: () => setOpen(false) },
  };
}
