/*
 * Takes a fan from the contents of a code to owning them. `ClaimScreen` holds the one `step` that
 * decides what lies over the page: nothing, the question or the success message. For a signed-in
 * fan the button in the bar only opens the question, and it is the dialog's confirmation that runs
 * `onClaim`. A visitor who isn't signed in gets a sign-up button instead, which stores the path of
 * this page and leaves for `Top`.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { Button, Fade, IconButton } from 'morvel-ui';
import { type ReactNode, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import type { RouteKey } from '~/core/router/routeTable';
import { useRouter } from '~/core/router/useRouter';
import type { Failure } from '~/core/screen/getLoadFailure';
import { setRedirectAfterLogin } from '~/core/storage/deviceStorage';
import { ClaimCompletionModal } from './ClaimCompletionModal';

type ClaimText =
  | 'title'
  | 'onCheckTextDefault'
  | 'onCheckTextNotLogin'
  | 'titleConfirm'
  | 'cancelTextConfirm'
  | 'okTextConfirm'
  | 'completionTitle'
  | 'goToTop';

interface ClaimScreenProps {
  page: RouteKey;
  /**
   * Receives only the keys in `ClaimText`, so the caller decides from which texts they come.
   */
  t: (text: ClaimText) => string;
  loading: boolean;
  failure?: Failure;
  /** Undefined until it is known. */
  isClaimed?: boolean;
  /** The button's text if it has been claimed already. */
  claimedText: string;
  /** Resolves once the fan owns it, and rejects otherwise. */
  onClaim: () => Promise<unknown>;
  /** What the code gives. */
  children: ReactNode;
  /** The same for the success message. */
  reward: ReactNode;
}

/** The screen that a QR code opens: what the code gives, and a button to claim it. */
export function ClaimScreen({ page, t, loading, failure, children, reward, onClaim, ...claim }: ClaimScreenProps) {
  const { router, routerPages } = useRouter();
  // One value for both overlays, so they can't be open together. A resolved `onClaim` closes the
  // question and opens the success message in the same change. A rejected one never reaches
  // `setStep`, so the step stays at "confirming" and the rejection goes on to `ConfirmDialog`.
  const [step, setStep] = useState<'confirming' | 'complete' | null>(null);
  const isComplete = step === 'complete';
  // A failure removes the button, but loading doesn't: for a signed-in fan it is then `isClaimed`
  // that decides whether it can be pressed.
  const bar = <>{!failure && <ClaimButton t={t} {...claim} onClaim={() => setStep('confirming')} />}</>;

  return (
    <TabScreen bar={bar}>
      <PageFrame
        page={page}
        failure={failure}
        header={{
          back: false,
          left: <IconButton.Close edge="start" onClick={() => router.push(routerPages.GlobalHome)} />,
          title: isComplete ? t('title') : '',
        }}
      >
        {!loading && <Fade>{children}</Fade>}
      </PageFrame>
      <ConfirmDialog
        open={step === 'confirming'}
        onClose={() => setStep(null)}
        title={t('titleConfirm')}
        cancelText={t('cancelTextConfirm')}
        confirmText={t('okTextConfirm')}
        onConfirm={() => onClaim().then(() => setStep('complete'))}
      />
      <ClaimCompletionModal open={isComplete} title={t('completionTitle')} goToTop={t('goToTop')}>
        {reward}
      </ClaimCompletionModal>
    </TabScreen>
  );
}

/**
 * For a signed-in fan `isClaimed` has three cases: undefined shows the usual text but disabled,
 * false enables it, and true shows `claimedText`, disabled.
 */
function ClaimButton({
  t,
  isClaimed,
  claimedText,
  onClaim,
}: Pick<ClaimScreenProps, 't' | 'isClaimed' | 'claimedText'> & { onClaim: () => void }) {
  const { user } = useCurrentUser();
  const { router, routerPages, location } = useRouter();

  // The path must be stored before the push, because it is this page's path that is wanted and not
  // that of `Top`.
  async function signUp() {
    // Signing up must also work when the device's storage is full.
    await setRedirectAfterLogin(location.pathname).catch(() => {});
    router.push(routerPages.Top);
  }

  return (
    <Stack sx={{ alignItems: 'center', p: 4, bgcolor: 'grey.100' }}>
      {user ? (
        <Button size="large" disabled={isClaimed !== false} onClick={onClaim} sx={{ width: 244 }}>
          {isClaimed ? claimedText : t('onCheckTextDefault')}
        </Button>
      ) : (
        <Button size="large" variant="text" color="primary" onClick={signUp} sx={{ minWidth: 244 }}>
          <Box component="span" sx={{ color: 'primary.main' }}>
            {t('onCheckTextNotLogin')}
          </Box>
        </Button>
      )}
    </Stack>
  );
}
