/*
 * Shows how far adding an item has got, as one step for an ordinary collection or two for an NFT
 * collection. It keeps no state: the caller opens and closes it, and two flags decide which steps
 * still spin.
 */
import CircularProgress from '@mui/material/CircularProgress';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Icons, InformationModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface AddItemProgressModalProps {
  open: boolean;
  isNft: boolean;
  addingItem: boolean;
  nftIssuing: boolean;
}

/** Covers the picker until the item is in the collection, and signed for where that is needed. */
export function AddItemProgressModal({ open, isNft, addingItem, nftIssuing }: AddItemProgressModalProps) {
  // With both flags true, both steps spin. Once `addingItem` is false and `nftIssuing` still true,
  // the first has its check mark and the second goes on. The second also looks at `addingItem`, so
  // it can't appear finished before the first.
  const { t } = useTranslator('consoleItemCreate');
  return (
    <InformationModal
      open={open}
      title={t('itemOrdering')}
      content={
        <Stack spacing={4} sx={{ width: 'fit-content', mx: 'auto' }}>
          <Step label={isNft ? 'STEP1' : undefined} text={t('step1Description')} running={addingItem} />
          {isNft && <Step label="STEP2" text={t('step2Description')} running={addingItem || nftIssuing} />}
        </Stack>
      }
    />
  );
}

/**
 * The spinner and the check mark share a box of 40 by 40, so the text doesn't move when one
 * replaces the other.
 */
const Step = ({ label, text, running }: { label?: string; text: string; running: boolean }) => (
  <Stack direction="row" spacing={4} sx={{ alignItems: 'center', textAlign: 'left' }}>
    <Stack sx={{ alignItems: 'center', justifyContent: 'center', width: 40, height: 40 }}>
      {running ? <CircularProgress size={30} /> : <Icons.RoundCheck fontSize="large" />}
    </Stack>
    <div>
      {label && (
        <Typography variant="subtitle2" component="p" sx={{ color: 'text.secondary' }}>
          {label}
        </Typography>
      )}
      <Typography variant="subtitle1" component="p">
        {text}
      </Typography>
    </div>
  </Stack>
);
