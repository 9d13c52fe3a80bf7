import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, InformationModal, wholeWords } from 'morvel-ui';
import { useState } from 'react';
import { useTranslator } from '~/locales/useTranslator';

/** For whoever has an account already. */
export function SwitchToArtist({ onSwitch }: { onSwitch: () => void }) {
  const { t } = useTranslator('signUpArtist');
  const [asked, setAsked] = useState(false);
  const close = () => setAsked(false);

  function confirm() {
    onSwitch();
    close();
  }

  return (
    <Box sx={{ px: 5, pb: 7, textAlign: 'center' }}>
      <Typography variant="body2" sx={{ pb: 6, textAlign: 'left', ...wholeWords }}>
        {t('registerSwitchContent')}
      </Typography>
      <Button size="large" sx={{ width: 244 }} onClick={() => setAsked(true)}>
        {t('toRegister')}
      </Button>
      <InformationModal
        open={asked}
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
