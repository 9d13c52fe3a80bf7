/*
 * Shows a notice with a button that starts the linking of a wallet. Both texts come from the
 * caller, so the same prompt fits different screens.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, Icons } from 'morvel-ui';
import type { MouseEventHandler } from 'react';

interface NftWalletConnectPromptProps {
  text: string;
  connectText: string;
  /**
   * Receives the click event itself, so a caller that places the prompt inside a clickable element
   * can stop the event there.
   */
  onConnect: MouseEventHandler<HTMLElement>;
}

/** An NFT needs a wallet to go to, and this account has none. */
export const NftWalletConnectPrompt = ({ text, connectText, onConnect }: NftWalletConnectPromptProps) => (
  <Stack role="note" spacing={4} sx={{ alignItems: 'center', p: 5, borderRadius: 2, bgcolor: 'grey.50' }}>
    <Stack direction="row" spacing={3} sx={{ alignItems: 'center' }}>
      <Icons.Error sx={{ color: 'error.main' }} />
      <Typography variant="caption" component="p">
        {text}
      </Typography>
    </Stack>
    <Button aria-haspopup="dialog" onClick={onConnect} sx={{ minWidth: 160 }}>
      {connectText}
    </Button>
  </Stack>
);
