/*
 * Explains push notifications to a signed-in user before the phone asks. On each page outside the
 * onboarding screens, the first effect reads the permission and opens the dialog if it is still
 * undecided. The button closes the dialog and calls `register`, which brings up the phone's prompt
 * and sends the token. `usePushRegistration` also does work without the dialog: while this
 * component is mounted, it registers again for each user who has already allowed notifications.
 */
import Modal from '@mui/material/Modal';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useEffect, useId, useRef, useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useAnalytics } from '../analytics/useAnalytics';
import type { AuthUser } from '../auth/types';
import { EnvironmentConfig } from '../config/EnvironmentConfig';
import { useAsyncAction } from '../forms/useAsyncAction';
import { matchPath } from '../router/paths';
import { useRouter } from '../router/useRouter';
import { StorageImage } from '../widgets/StorageImage';
import { checkPushPermission } from './checkPushPermission';
import { usePushRegistration } from './usePushRegistration';

const { applicationKey } = EnvironmentConfig;

/** Screens for signing up and logging in, where the dialog would come too early. */
const onboarding = ['Tutorial', 'Top', 'Login', 'SignUp', 'SignUpArtist', 'MailAuth', 'MailAuthArtist', 'MailRegister'] as const;

/** Explains push notifications before the phone's own prompt, which appears only once. */
export function RequestPermissionModal({ user }: { user: AuthUser | null }) {
  const { t } = useTranslator('requestPermission');
  const { analytics } = useAnalytics();
  const { router, routerPages } = useRouter();
  const { pathname } = router;
  const [open, setOpen] = useState(false);
  // A ref, as it changes nothing on screen. If the dialog opens again on a later page, the
  // impression isn't tracked a second time while this component stays mounted.
  const seen = useRef(false);
  const titleId = useId();
  const register = usePushRegistration(user);
  const [next] = useAsyncAction(
    async () => {
      // Closes first, so that the explanation is gone while `register` waits for the user's answer
      // and the token.
      setOpen(false);
      await register();
    },
    { open },
  );

  const isSignedIn = user !== null;
  const isOnboarding = onboarding.some((key) => matchPath(routerPages[key], pathname));
  // biome-ignore lint/correctness/useExhaustiveDependencies: each page asks again
  useEffect(() => {
    if (!isSignedIn || isOnboarding) return;
    // In a browser or after an error the permission is null, which compares as unequal, so the
    // dialog stays closed.
    void checkPushPermission().then((permission) => setOpen(permission?.receive === 'prompt'));
  }, [pathname, isSignedIn, isOnboarding]);

  useEffect(() => {
    if (!open || seen.current) return;
    seen.current = true;
    analytics?.track('impression_notificationExplanation', {
      applicationKey,
      type: pathname === routerPages.Login ? 'login' : 'register',
    });
  }, [open, analytics, pathname, routerPages]);

  return (
    <Modal open={open} className="RequestPermissionModal">
      <Stack role="dialog" aria-modal aria-labelledby={titleId} spacing={6} sx={layer}>
        <StorageImage target="common" src="images/requestPermission/requestPermission.png" width={200} />
        <Typography id={titleId} variant="h4" component="h2">
          {t('title')}
        </Typography>
        <Typography color="textSecondary">{t('content')}</Typography>
        <Button size="large" onClick={() => next()} sx={{ width: 244 }}>
          {t('next')}
        </Button>
      </Stack>
    </Modal>
  );
}

/**
 * Fills the modal up to 600 px and is centred by the automatic side margins: a window 1000 px wide
 * leaves 200 px on each side.
 */
const layer = {
  position: 'absolute',
  inset: 0,
  alignItems: 'center',
  justifyContent: 'center',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 600,
  mx: 'auto',
  p: 6,
  overflowY: 'auto',
  textAlign: 'center',
  bgcolor: 'background.default',
  outline: 'none',
} as const;
