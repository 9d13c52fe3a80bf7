import type { AuthUser } from '~/core/auth/types';
import { RequestPermissionModal } from '~/core/push/RequestPermissionModal';
import { ForceUpdateModal } from './ForceUpdateModal';
import { useAndroidBackButton } from './useAndroidBackButton';
import { useDeepLinkListener } from './useDeepLinkListener';
import { useForceUpdate, useLiveUpdate } from './useReleaseChecks';

/** Hooks and dialogs that run beside every screen, but only in the phones' applications; browsers don't load them. */
export function NativeServices({ user }: { user: AuthUser | null }) {
  useAndroidBackButton();
  useLiveUpdate();
  const mustUpdate = useForceUpdate();
  useDeepLinkListener();
  return (
    <>
      <ForceUpdateModal open={mustUpdate} />
      <RequestPermissionModal user={user} />
    </>
  );
}
