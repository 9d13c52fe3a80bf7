import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import { useEffect } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { prepareSocialSignIn } from '~/core/start/firebaseApp';

const { applicationKey, theme } = EnvironmentConfig;

/** Tenants without social sign-in show neither the buttons nor the line below them. */
export const hasSocialLogin = applicationKey !== 'nolva';

interface SocialLoginButtonsProps {
  onLoginWithApple: () => void;
  onLoginWithTwitter: () => void;
}

export function SocialLoginButtons({ onLoginWithApple, onLoginWithTwitter }: SocialLoginButtonsProps) {
  const bgcolor = theme.dark ? 'white' : 'grey.50';
  useEffect(prepareSocialSignIn, []);

  return (
    <Stack direction="row" sx={{ justifyContent: 'center', gap: 6, py: 5 }}>
      {getPlatform() !== 'android' && <IconButton.Apple bgcolor={bgcolor} isDark={theme.dark} onClick={onLoginWithApple} />}
      {applicationKey !== 'qvz' && <IconButton.Twitter bgcolor={bgcolor} onClick={onLoginWithTwitter} />}
    </Stack>
  );
}
