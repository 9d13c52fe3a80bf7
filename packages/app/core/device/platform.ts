import { Capacitor } from '@capacitor/core';

export type Platform = 'web' | 'ios' | 'android';

/** Which shell the application runs in; a phone's browser is "web" too. */
export function getPlatform(): Platform {
  return Capacitor.getPlatform() as Platform;
}

export function choosePerPlatform<Choice>(choices: Record<Platform, Choice>): Choice {
  return choices[getPlatform()] ?? choices.web;
}
