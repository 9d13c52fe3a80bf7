/*
 * Shows the posting rules with a checkbox for not seeing them again. The checkbox only changes
 * local state; its value leaves the component when the button is pressed, as `accept` in
 * `onSubmit`.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, CheckboxButtonField, InformationModal, wholeWords } from 'morvel-ui';
import { useState } from 'react';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useTranslator } from '~/locales/useTranslator';

interface CommunityNoteModalProps {
  open: boolean;
  /**
   * Has to return a promise, since the button shows that it is loading while the action runs.
   * `accept` tells whether the box was ticked, not whether the fan agreed: pressing the button
   * with an empty box sends `{ accept: false }`.
   */
  onSubmit: (note: { accept: boolean }) => Promise<unknown>;
}

/** Lists what must not be posted. Only its button closes it. */
export function CommunityNoteModal({ open, onSubmit }: CommunityNoteModalProps) {
  const { t } = useTranslator('threadCreate');
  const [accept, setAccept] = useState(false);
  const [submit, submitting] = useAsyncAction(() => onSubmit({ accept }), { open });
  return (
    <InformationModal
      open={open}
      title={t('communityNoteTitle')}
      content={
        <Box sx={{ pb: 6, textAlign: 'left', ...wholeWords }}>
          <Typography variant="body2" sx={{ pb: 4 }}>
            {t('communityNoteDesc1')}
          </Typography>
          <Typography variant="body2" sx={{ pb: 5, whiteSpace: 'pre-line' }}>
            {t('communityNoteDesc2')}
          </Typography>
          <CheckboxButtonField
            t={t}
            name="accept"
            label={t('notDisplayNextTime')}
            checked={accept}
            onChange={(_, checked) => setAccept(checked)}
          />
        </Box>
      }
      buttons={
        <Button size="large" loading={submitting} onClick={() => submit()} sx={{ minWidth: 212 }}>
          {t('ok')}
        </Button>
      }
    />
  );
}
