/*
 * Shows a dialog with an icon, a title, an explanation and one button that closes it. It has no
 * state and doesn't change the permission: the caller owns `open`, and `useLocationSettings`
 * returns both props as `dialogProps`.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface LocationPermissionModalProps {
  open: boolean;
  /**
   * Passed to the dialog and to its button; it has to turn `open` false, as nothing here does.
   */
  onClose: () => void;
}

/** Explains how to allow location access in a browser, which doesn't ask a second time. */
export function LocationPermissionModal({ open, onClose }: LocationPermissionModalProps) {
  const { t } = useTranslator('gachaDetail');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={
        <Stack sx={{ alignItems: 'center', py: 3 }}>
          <Icons.Spot sx={{ width: 60, height: 60 }} />
          <Typography variant="h5" component="h2">
            {t('permissionModalTitle')}
          </Typography>
        </Stack>
      }
      content={t('permissionModalContent')}
      buttons={
        <Button variant="text" color="primary" size="large" onClick={onClose} sx={{ minWidth: 212 }}>
          {t('close')}
        </Button>
      }
    />
  );
}
