/*
 * Renders a small inline link, with a help icon after its text, to the help page about issuing an
 * NFT; the text comes from the `nftItems` translations.
 */
import { Icons } from 'morvel-ui';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { useTranslator } from '~/locales/useTranslator';

export function NftHowToLink() {
  const { t } = useTranslator('nftItems');
  return (
    <ExternalLink
      href={helpPageUrl('howToIssueNft')}
      variant="caption"
      sx={{ display: 'inline-flex', alignItems: 'center', gap: 1 }}
    >
      {t('usageLink')}
      <Icons.Help sx={{ fontSize: 16 }} />
    </ExternalLink>
  );
}
