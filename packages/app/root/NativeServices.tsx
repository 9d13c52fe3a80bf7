import type { AuthUser } from '~/core/auth/types';
import { RequestPermissionModal } from '~/core/push/RequestPermissionModal';
import { ForceUpdateModal } from './ForceUpdateModal';
import { useAndroidBackButton } from './useAndroidBackButton';
import { useDeepLinkListener } from './useDeepLinkListener';
import { useForceUpdate, useLiveUpdate } from './useReleaseChecks';

/** What runs beside all screens, but only on phones; browsers don't load it. */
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
