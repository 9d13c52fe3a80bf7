/*
 * A caption-sized link, rendered as a button, to the help page on the commercial transaction law.
 * The spread props from useExternalLink make it open that page.
 */
import { TextLink } from 'morvel-ui';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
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
