/*
 * Explains the switch to an artist account and asks for confirmation in a modal before calling
 * onSwitch. `open` is the only state: the first button sets it, and both cancelling and confirming
 * clear it through `close`.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, InformationModal, wholeWords } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';

/** Shown in place of the form to users who are signed in. */
export function SwitchToArtist({ onSwitch }: { onSwitch: () => void }) {
  const { t } = useTranslator('signUpArtist');
  const [open, setOpen] = useState(false);
  const close = () => setOpen(false);

  // onSwitch returns nothing to wait for, so the modal closes at once. With useSignUpArtist behind
  // it, confirming opens the contact page and leaves the account as it is.
  function confirm() {
    onSwitch();
    close();
  }

  return (
    <Box sx={{ px: 5, pb: 7, textAlign: 'center' }}>
      <Typography variant="body2" sx={{ pb: 6, textAlign: 'left', ...wholeWords }}>
        {t('registerSwitchContent')}
      </Typography>
      <Button size="large" sx={{ width: 244 }} onClick={() => setOpen(true)}>
        {t('toRegister')}
      </Button>
      <InformationModal
        open={open}
        onClose={close}
        title={t('titleModalSwitch')}
        content={t('contentModalSwitch')}
        cancelText={t('closeModalSwitch')}
        buttons={
          <Button size="large" sx={{ minWidth: 212 }} onClick={confirm}>
            {t('toRegister')}
          </Button>
        }
      />
    </Box>
  );
}
