/*
 * Renders a notice about a missing payment card and five confirmations next to each other. The
 * acts in the hook's state are spread into the confirmations, so their behaviour comes from the
 * hook and this code adds the wording. The notice gets its open flag and close handler by name,
 * and its button is a link to the payment page.
 */
import Typography from '@mui/material/Typography';
import { Button, InformationModal } from 'morvel-ui';
import { ConfirmDialog } from '~/core/forms/ConfirmDialog';
import { useRouter } from '~/core/router/useRouter';
import type { ViewProps } from '~/core/screen/createContainer';
import { DateUtil } from '~/data/dates/DateUtil';
import { useTranslator } from '~/locales/useTranslator';
import type { useArtistMembership } from './useArtistMembership';

/** The confirmation dialogs before a membership begins, changes or ends. */
export function MembershipDialogs({ state, onCloseCardMissing }: ViewProps<typeof useArtistMembership>) {
  const { t } = useTranslator('artistMembership');
  const { routerPages } = useRouter();
  // Each act is spread before the texts, so a title or content given below wins over one of the
  // same name in the act. The subject is what the act is about: joining quotes its `amount`,
  // upgrading its `price` as the difference.
  const { join, upgrade, downgrade, cancelDowngrade, stop } = state.acts;
  const cancelText = t('cancel');

  // All dialogs are rendered even when nothing has been chosen yet. Subject and patron may then be
  // missing, hence the fallbacks to 0 and to an empty date.
  return (
    <>
      <InformationModal
        open={state.isCardMissing}
        onClose={onCloseCardMissing}
        title={t('registerPaymentMethod')}
        content={t('registerPaymentMethodContent')}
        cancelText={cancelText}
        buttons={
          <Button size="large" href={routerPages.PaymentDetail} sx={{ minWidth: 212 }}>
            {t('registerPayment')}
          </Button>
        }
      />
      <ConfirmDialog
        {...join}
        title={t('confirm')}
        content={`${t('confirmContent', { price: join.subject?.amount ?? 0 })}\n\n${t('joinNote')}`}
        cancelText={cancelText}
        confirmText={t('becomeMember')}
      />
      <ConfirmDialog
        {...upgrade}
        title={t('upgradeConfirm')}
        content={t('upgradeConfirmContent', { diff: upgrade.subject?.price ?? 0 })}
        cancelText={cancelText}
        confirmText={t('upgrade')}
      />
      <ConfirmDialog
        {...downgrade}
        title={t('downgradeConfirm')}
        content={
          <>
            <Typography variant="body2">{t('downgradeConfirmContent')}</Typography>
            <Typography variant="body2" sx={{ pt: 2, pb: 7 }}>
              {t('downgradeConfirmExpired', { expiredAt: DateUtil.formatDate(state.patron?.expiredAt) ?? '' })}
            </Typography>
          </>
        }
        cancelText={cancelText}
        confirmText={t('downgrade')}
      />
      <ConfirmDialog
        {...cancelDowngrade}
        title={t('cancelDowngradeConfirm')}
        content={t('cancelDowngradeConfirmContent')}
        cancelText={cancelText}
        confirmText={t('cancelDowngrade')}
      />
      <ConfirmDialog
        {...stop}
        title={t('stopConfirm')}
        content={t('stopConfirmContent')}
        cancelText={cancelText}
        confirmText={t('stop')}
      />
    </>
  );
}
