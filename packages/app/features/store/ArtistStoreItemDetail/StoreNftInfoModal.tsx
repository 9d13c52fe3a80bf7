/*
 * Explains in a dialog what the filled and the outlined NFT mark stand for. The parent owns the
 * open state, and closing is only reported through onClose. Both marks go through one row layout,
 * so they differ only in the icon handed in and the text beside it.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, InfoModal } from 'morvel-ui';
import type { ReactNode } from 'react';
import { useTranslator } from '~/locales/useTranslator';

/** What the two marks of NFT items mean. */
export function StoreNftInfoModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('storeItemDetail');
  return (
    <InfoModal
      open={open}
      onClose={onClose}
      title={t('nftInfoModalTitle')}
      content={
        <Stack spacing={5}>
          <Typography variant="caption" component="p">
            {t('nftInfoModalDescription')}
          </Typography>
          <MarkRow mark={<Icons.Nft filledColor />} text={t('nftInfoModalDescriptionForActive')} />
          <MarkRow
            mark={
              <Box sx={{ display: 'flex', p: 1, border: 1, borderRadius: '50%' }}>
                <Icons.Nft />
              </Box>
            }
            text={t('nftInfoModalDescriptionForInactive')}
          />
        </Stack>
      }
    />
  );
}

/**
 * The fixed width of 40 that can't shrink makes both texts start at the same place, although the
 * bordered mark is wider than the plain one.
 */
const MarkRow = ({ mark, text }: { mark: ReactNode; text: string }) => (
  <Stack direction="row" spacing={4} sx={{ alignItems: 'center' }}>
    <Box sx={{ display: 'flex', flexShrink: 0, justifyContent: 'center', width: 40 }}>{mark}</Box>
    <Typography variant="caption" component="p">
      {text}
    </Typography>
  </Stack>
);
