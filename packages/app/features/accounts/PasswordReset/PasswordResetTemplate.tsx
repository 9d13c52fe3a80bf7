/*
 * Shows the account's address and the form for a new password, then a modal once the change has
 * gone through. The form calls change, which waits for the hook's action before it opens the
 * modal. Both ways of closing the modal lead to the login page.
 */
import { Button, IconButton, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { CurrentValue } from '~/core/forms/CurrentValue';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { PasswordResetForm } from './PasswordResetForm';
import { usePasswordReset } from './usePasswordReset';

export function PasswordResetTemplate({ state, onSubmitPasswordReset }: ViewProps<typeof usePasswordReset>) {
  const { t } = useTranslator('passwordReset');
  const { router, routerPages } = useRouter();
  // Set once and never reset, because closing the modal leaves the page.
  const [changed, setChanged] = useState(false);
  // Replaces this page: the mailed code works only once, so Back mustn't lead here.
  const logIn = () => router.replace(routerPages.Login);

  // A rejected reset skips setChanged, so the modal stays closed, and the error travels on to
  // PasswordResetForm, which shows it.
  async function change(values: { password: string }) {
    await onSubmitPasswordReset(values);
    setChanged(true);
  }

  // The fan comes from a mail, so there is no earlier screen to go back to.
  const leave = <IconButton.Back edge="start" onClick={() => router.push(routerPages.Top)} />;
  return (
    <PageFrame page="PasswordReset" margin header={{ title: t('title'), back: false, left: leave }}>
      <CurrentValue title={t('email')}>{state.email}</CurrentValue>
      <PasswordResetForm email={state.email} confirming={state.loading} onSubmit={change} />
      <InformationModal
        open={changed}
        onClose={logIn}
        title={t('completeModalTitle')}
        content={t('completeModalDescription')}
        buttons={
          <Button size="large" onClick={logIn}>
            OK
          </Button>
        }
      />
    </PageFrame>
  );
}

export const PasswordResetContainer = createContainer(usePasswordReset, PasswordResetTemplate);
