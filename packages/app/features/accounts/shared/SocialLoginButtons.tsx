/*
 * Offers the sign-in with Apple, except on Android, and the one with Twitter where the tenant's
 * switch is on. A tap only calls the caller's callback, which has to do the signing in and deal
 * with its failures.
 */
import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import { useEffect } from 'react';
import { prepareSocialSignIn } from '~/core/auth/firebaseApp';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';
import { getPlatform } from '~/core/device/platform';

const { theme } = EnvironmentConfig;

interface SocialLoginButtonsProps {
  onLoginWithApple: () => void;
  onLoginWithTwitter: () => void;
}

export function SocialLoginButtons({ onLoginWithApple, onLoginWithTwitter }: SocialLoginButtonsProps) {
  const bgcolor = theme.dark ? 'white' : 'grey.50';
  // Runs on mounting, ahead of a tap. It is passed directly, so a function that it returned would
  // become React's cleanup.
  useEffect(prepareSocialSignIn, []);

  return (
    <Stack direction="row" sx={{ justifyContent: 'center', gap: 6, py: 5 }}>
      {getPlatform() !== 'android' && <IconButton.Apple bgcolor={bgcolor} isDark={theme.dark} onClick={onLoginWithApple} />}
      {tenantSwitches.signInWithTwitter && <IconButton.Twitter bgcolor={bgcolor} onClick={onLoginWithTwitter} />}
    </Stack>
  );
}
