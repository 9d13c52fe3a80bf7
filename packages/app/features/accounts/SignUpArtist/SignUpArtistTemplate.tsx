/*
 * Shows the first step of artist sign-up and picks its lower half by state.user: signed-in users
 * get the switch panel, others the form. onSignUp validates, mails a code, saves the input and
 * moves on, while onSignUpSwitch opens the contact page.
 */
import Typography from '@mui/material/Typography';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { StorageImage } from '~/core/widgets/StorageImage';
import { useTranslator } from '~/locales/useTranslator';
import { SignUpArtistForm } from './SignUpArtistForm';
import { SwitchToArtist } from './SwitchToArtist';
import { useSignUpArtist } from './useSignUpArtist';

/**
 * If state.user changes while the page is open, the other branch mounts, and what was typed in the
 * form but not submitted is dropped.
 */
export function SignUpArtistTemplate({ state, onSignUp, onSignUpSwitch }: ViewProps<typeof useSignUpArtist>) {
  const { t } = useTranslator('signUpArtist');
  return (
    <PageFrame page="SignUpArtist" header={{ title: t('title') }}>
      <StorageImage src="images/login/artist_explanation.png" style={{ display: 'block', width: '100%' }} />
      <Typography variant="h2" sx={{ px: 5, py: 6, textAlign: 'center' }}>
        {t('artistRegisterScreen')}
      </Typography>
      {state.user ? <SwitchToArtist onSwitch={onSignUpSwitch} /> : <SignUpArtistForm code={state.code} onSubmit={onSignUp} />}
    </PageFrame>
  );
}

export const SignUpArtistContainer = createContainer(useSignUpArtist, SignUpArtistTemplate);
