import { registerPlugin } from '@capacitor/core';
import type { FirebaseAuthenticationPlugin } from '@capacitor-firebase/authentication';

/**
 * The phone's own sign-in sheets. The plug-in's browser part is left out: it would do what the SDK does by itself, and
 * bring every way to sign in that the SDK knows into the first load.
 */
export const nativeAuth = registerPlugin<FirebaseAuthenticationPlugin>('FirebaseAuthentication');
