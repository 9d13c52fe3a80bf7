/*
 * Offers the one action that fits a copy's NFT status. Without a status the button issues the NFT;
 * with one it opens the token's page, and is enabled once the status is completed. The parent owns
 * the issuing and its loading flag, while a rejected promise from it is reported here.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, balancedText } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { openExternalLink } from '~/core/links/useExternalLink';
import { useMessage } from '~/core/messages/useMessage';
import { NftTokenStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface NftIssueButtonProps {
  /** Left out if the copy isn't an NFT yet. */
  status?: NftTokenStatus | null;
  /**
   * Opened on a click, which needs a completed status, so it may be empty before that.
   */
  tokenDetailUri: string;
  /**
   * Matters just while there is no status: it enables the issue button.
   */
  isConnect: boolean;
  loading: boolean;
  onIssueNft: () => Promise<unknown>;
}

export const NftIssueBar = (button: NftIssueButtonProps) => (
  <Box sx={{ py: 4, textAlign: 'center', bgcolor: 'grey.50' }}>
    <NftIssueButton {...button} />
  </Box>
);

function NftIssueButton({ status, tokenDetailUri, isConnect, loading, onIssueNft }: NftIssueButtonProps) {
  const { t } = useTranslator('nftItemDetail');
  const { showError } = useMessage();
  const buttonProps = { size: 'large', sx: { width: 244 } } as const;
  if (!status) {
    return (
      <>
        {EnvironmentConfig.modules.trade && (
          <Typography variant="caption" component="p" sx={{ px: 5, pb: 3, ...balancedText }}>
            {t('issueNote')}
          </Typography>
        )}
        <Button {...buttonProps} disabled={!isConnect} loading={loading} onClick={() => onIssueNft().catch(showError)}>
          {t('issueNft')}
        </Button>
      </>
    );
  }
  // Completed gives an enabled 'viewDetail', Failed a disabled 'issueFailed', and other statuses a
  // disabled 'issuing'.
  const isDone = status === NftTokenStatus.Completed;
  return (
    <Button {...buttonProps} variant="outlined" disabled={!isDone} onClick={() => openExternalLink(tokenDetailUri)}>
      {isDone ? t('viewDetail') : t(status === NftTokenStatus.Failed ? 'issueFailed' : 'issuing')}
    </Button>
  );
}
