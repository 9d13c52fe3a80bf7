import { getPlatform } from './platform';

async function switchScreen(act: 'enable' | 'disable') {
  if (getPlatform() === 'web') return;
  const { PrivacyScreen } = await import('@capacitor-community/privacy-screen');
  await PrivacyScreen[act]();
}

/** Keeps paid media out of screenshots and of the phone's app switcher. */
export const enablePrivacyScreen = () => switchScreen('enable');

export const disablePrivacyScreen = () => switchScreen('disable');
