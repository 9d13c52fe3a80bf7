/*
 * Fills an information dialog with one heading and one explanation for each subject, while the
 * parent holds the open state.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { InfoModal } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Each entry is the first part of two keys in `userItemDetail`: 'rarity' reads `rarityLabel` and
 * `rarityDesc`. A new entry needs both texts, and the order here is the order shown.
 */
const subjects = ['rarity', 'issueNumber', 'serial', 'protect'] as const;

/** What the words on an item's card mean. */
export function ItemExplanationModal({ open, onClose }: { open: boolean; onClose: () => void }) {
  const { t } = useTranslator('userItemDetail');
  return (
    <InfoModal
      open={open}
      onClose={onClose}
      title={t('infoTitle')}
      content={
        <Stack spacing={4}>
          {subjects.map((subject) => (
            <div key={subject}>
              <Typography variant="subtitle2" component="h3">
                {t(`${subject}Label`)}
              </Typography>
              <Typography variant="body2">{t(`${subject}Desc`)}</Typography>
            </div>
          ))}
        </Stack>
      }
    />
  );
}
