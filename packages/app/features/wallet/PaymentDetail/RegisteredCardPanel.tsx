/*
 * Shows one of four views, depending on the state from `usePaymentDetail`: a loading image, a
 * prompt to retry, a link to the registration of a card, or the card itself. The card's button
 * only opens a dialog; the deletion runs when the fan confirms there. The dialog stays mounted
 * beside all four views, so it doesn't vanish together with the card.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useState } from 'react';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainer';
import { LoadingImage } from '~/core/widgets/LoadingImage';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { CardBrandLogo } from './CardBrandLogo';
import type { usePaymentDetail } from './usePaymentDetail';

/**
 * Where the membership module is on, the dialog's text gets a second paragraph about the
 * membership.
 */
const { modules } = EnvironmentConfig;

/** The fan's card, or the way to register one. */
export function RegisteredCardPanel({ state, onDeletePaymentSource }: ViewProps<typeof usePaymentDetail>) {
  const { t } = useTranslator('paymentDetail');
  const { routerPages } = useRouter();
  // Tells whether the dialog is open, not whether a deletion is running.
  const [isDeleting, setIsDeleting] = useState(false);

  // The views exclude each other: `visible` and `failed` are both false once there is data, and a
  // card number comes only from data. A card therefore stays on screen while it is fetched again
  // or if that fetch fails. While a retry is loading, `visible` hides the prompt. An answer
  // without a card gives the card number '', which leads to the link for registering one.
  return (
    <>
      {state.visible && (
        <Stack sx={{ alignItems: 'center', py: 8 }}>
          <LoadingImage />
        </Stack>
      )}
      {state.failed && !state.visible && <RetryPrompt />}
      {!state.visible && !state.failed && !state.cardNumber && (
        <Stack spacing={6} sx={{ alignItems: 'center', py: 8 }}>
          <Typography sx={{ color: 'text.secondary' }}>{t('noPaymentMethod')}</Typography>
          <Button size="large" href={routerPages.PaymentMethodSetting} sx={{ width: 244 }}>
            {t('registerCredit')}
          </Button>
        </Stack>
      )}
      {state.cardNumber && (
        <Stack
          direction="row"
          spacing={4}
          sx={{ alignItems: 'center', mt: 5, p: 4, border: 1, borderColor: 'divider', borderRadius: 2 }}
        >
          <CardBrandLogo key={state.brand} brand={state.brand} />
          <Box sx={{ flex: 1, minWidth: 0, overflowWrap: 'anywhere' }}>
            <Typography variant="subtitle1">{`**** **** **** ${state.cardNumber}`}</Typography>
            <Typography variant="body2">{state.name}</Typography>
            {state.expirationDate && (
              <Typography variant="caption" sx={{ color: 'text.secondary' }}>
                {`${t('dateOfExpiry')}: ${state.expirationDate}`}
              </Typography>
            )}
          </Box>
          <Button variant="text" onClick={() => setIsDeleting(true)} sx={{ flexShrink: 0 }}>
            {t('delete')}
          </Button>
        </Stack>
      )}
      <ConfirmDialog
        open={isDeleting}
        onClose={() => setIsDeleting(false)}
        title={t('deleteTitle')}
        content={modules.membership ? `${t('deleteConfirm')}\n\n${t('deleteMembership')}` : t('deleteConfirm')}
        cancelText={t('cancel')}
        confirmText={t('ok')}
        onConfirm={onDeletePaymentSource}
        successText={t('deleteSuccess')}
      />
    </>
  );
}
