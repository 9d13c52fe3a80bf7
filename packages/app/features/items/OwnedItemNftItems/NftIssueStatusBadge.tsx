/*
 * Turns the NFT state of one copy into a small coloured chip.
 */
import Chip from '@mui/material/Chip';
import { useTranslator } from '~/locales/useTranslator';

interface NftIssueStatusBadgeProps {
  isNft?: boolean | null;
  /** The item is still being registered on the blockchain. */
  processingItemRegisterer: boolean;
}

export function NftIssueStatusBadge({ isNft, processingItemRegisterer }: NftIssueStatusBadgeProps) {
  const { t } = useTranslator('nftItems');
  // A running registration is checked first, so it wins even when `isNft` is true. After that,
  // null and undefined count as not issued, the same as false.
  const [text, color, bgcolor] = processingItemRegisterer
    ? ([t('issuing'), 'white', 'secondary.dark'] as const)
    : isNft
      ? ([t('issuedNft'), 'white', 'secondary.main'] as const)
      : ([t('notIssuedNft'), 'text.secondary', 'grey.100'] as const);
  return <Chip label={text} size="small" sx={{ minWidth: 84, height: 24, color, bgcolor }} />;
}
