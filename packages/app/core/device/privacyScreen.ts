import { getPlatform } from './platform';

async function callPlugin(method: 'enable' | 'disable') {
  if (getPlatform() === 'web') return;
  const { PrivacyScreen } = await import('@capacitor-community/privacy-screen');
  await PrivacyScreen[method]();
}

/** Keeps paid media out of screenshots and of the phone's app switcher. */
export const enablePrivacyScreen = () => callPlugin('enable');

export const disablePrivacyScreen = () => callPlugin('disable');
