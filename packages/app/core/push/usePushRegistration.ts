import type { ActionPerformed } from '@capacitor/push-notifications';
import { useEffect, useEffectEvent } from 'react';
import { getCacheAccount } from '~/data/client/account';
import { useMutation } from '~/data/client/useMutation';
import { useAnalytics } from '../analytics/useAnalytics';
import type { AuthUser } from '../auth/types';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { getPlatform } from '../device/platform';
import { captureError } from '../reports/captureError';
import { openFromOutside } from '../router/openFromOutside';
import { AddRegistrationTokenDocument } from './addRegistrationToken.generated';
import { checkPushPermission } from './checkPushPermission';
import { listenToNotificationTaps, notificationPath } from './notificationTaps';
import { registerPushNotifications } from './registerPushNotifications';
import { useIsPushRefused } from './useIsPushRefused';

const { applicationKey } = EnvironmentConfig;

const openNotification = ({ notification }: ActionPerformed) => openFromOutside(notificationPath(notification.data));

/** Asks for the permission for push notifications, and sends the phone's token to the server. */
export function usePushRegistration(user: AuthUser | null) {
  const { analytics } = useAnalytics();
  const [addRegistrationToken] = useMutation(AddRegistrationTokenDocument, { fetchPolicy: 'no-cache' });

  async function register() {
    const before = (await checkPushPermission())?.receive;
    const wasUndecided = before === 'prompt';
    if (getPlatform() === 'android' && before === 'denied' && user) {
      analytics?.identify(user, { push_notification: 'off' });
      return;
    }
    const registration = await registerPushNotifications({ pushNotificationActionPerformed: openNotification });
    // Somebody else may have signed in before the phone had its token.
    if (!user || getCacheAccount() !== user.uid) return;
    if (registration.isErr()) {
      captureError(registration.err(), 'useRegistrationToken');
      return;
    }
    const token = registration.unwrap();
    if (token) {
      if (wasUndecided) analytics?.track('click_allowPush', { applicationKey });
      analytics?.identify(user, { push_notification: 'on' });
      await addRegistrationToken({ variables: { token } });
      return;
    }
    if (before === 'denied') analytics?.identify(user, { push_notification: 'off' });
    if (wasUndecided) analytics?.track('click_disallowPush', { applicationKey });
  }

  // If notifications are allowed, registers again at each start and for each user: the token may be new, or have been the last
  // user's. Whoever allows them later, in the phone's settings, is registered then. Guests only get the listener for taps.
  const resume = useEffectEvent(async () => {
    if ((await checkPushPermission())?.receive !== 'granted') return;
    await (user ? register() : listenToNotificationTaps(openNotification));
  });
  const userId = user?.uid;
  const isRefused = useIsPushRefused();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each user, and after a change in the settings
  useEffect(() => {
    resume().catch((error: unknown) => captureError(error, 'useRegistrationToken'));
  }, [userId, isRefused]);

  return register;
}
