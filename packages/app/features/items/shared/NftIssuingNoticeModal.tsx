/*
 * Shows a notice about NFT issuing with a single OK button; the caller holds the open state, and
 * the dialog and its button share one onClose.
 */
import { Button, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

export function NftIssuingNoticeModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('ownedItemDetail');
  return (
    <InformationModal
      open={open}
      onClose={onClose}
      title={t('nftIssuingTitle')}
      content={t('nftIssuingContent')}
      buttons={
        <Button size="large" onClick={onClose} sx={{ width: 244 }}>
          OK
        </Button>
      }
    />
  );
}
