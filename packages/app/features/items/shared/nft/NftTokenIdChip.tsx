/*
 * Shows a token id as a button that copies it, or plain text saying that it is being issued while
 * there is no id.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import { Icons } from 'morvel-ui';
import { useCopyText } from '~/core/messages/useCopyText';
import { useTranslator } from '~/locales/useTranslator';

interface NftTokenIdChipProps {
  tokenId?: string | null;
  /** "subtitle2" is the small form. */
  variant?: 'subtitle1' | 'subtitle2';
  withTitle?: boolean;
}

/**
 * Five characters and three dots are as long as eight characters, so up to eight stay whole:
 * "12345678" is kept, "123456789" becomes "12345...".
 */
const shorten = (tokenId: string) => (tokenId.length > 8 ? `${tokenId.slice(0, 5)}...` : tokenId);

/** An NFT's token id, shortened; a tap copies it to the clipboard. */
export function NftTokenIdChip({ tokenId, variant = 'subtitle1', withTitle }: NftTokenIdChipProps) {
  const { t } = useTranslator('nftItems');
  const copyText = useCopyText();
  const title = withTitle ? t('tokenId') : '';
  if (!tokenId) {
    return (
      <Typography variant={variant} component="span">
        {title}
        {t('issuing')}
      </Typography>
    );
  }
  // Only the visible text is shortened: the tooltip and the clipboard get the whole id. `pre`
  // keeps title and id from wrapping.
  return (
    <ButtonBase
      title={tokenId}
      onClick={() => copyText(tokenId, t('tokenIdCopied'))}
      sx={{ gap: 1, typography: variant, whiteSpace: 'pre', borderRadius: 1 }}
    >
      {title}
      {shorten(tokenId)}
      <Icons.Copy sx={{ fontSize: variant === 'subtitle1' ? 16 : 12 }} />
    </ButtonBase>
  );
}
