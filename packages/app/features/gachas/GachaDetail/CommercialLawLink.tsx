import { TextLink } from 'morvel-ui';
import { helpPageUrl } from '~/core/device/helpPageUrl';
import { useExternalLink } from '~/core/device/useExternalLink';
import { useTranslator } from '~/locales/useTranslator';

export function CommercialLawLink() {
  const { t } = useTranslator('gachaDetail');
  return (
    <TextLink
      component="button"
      type="button"
      variant="caption"
      {...useExternalLink(helpPageUrl('specifiedCommercialTransactionLaw'))}
    >
      {t('commercialTransactionLaw')}
    </TextLink>
  );
}
