import { registerPlugin } from '@capacitor/core';
import type { FirebaseAuthenticationPlugin } from '@capacitor-firebase/authentication';

/**
 * The plug-in for the phone's native sign-in sheets. Its browser part is left out: it would only repeat what the SDK does, and
 * bring every way to sign in that the SDK knows into the first load.
 */
export const nativeAuth = registerPlugin<FirebaseAuthenticationPlugin>('FirebaseAuthentication');
