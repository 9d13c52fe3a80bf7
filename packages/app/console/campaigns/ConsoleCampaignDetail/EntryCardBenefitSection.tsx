/*
 * Lets the artist add a song or a video to a card, and replace or remove it. With a file and no
 * upload running it shows the file's row; otherwise it shows the select button, which turns into a
 * loading indicator during the upload.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useAsyncAction } from '~/core/forms/useAsyncAction';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';
import { BenefitFileRow } from './BenefitFileRow';
import type { CardFiles } from './entryCards';

interface EntryCardBenefitSectionProps extends Pick<CardFiles, 'benefit'> {
  /**
   * Wins over `benefit`: while a replacement is being sent, the old file's row is hidden, so it
   * can't be removed or replaced in the meantime.
   */
  isSending: boolean;
  onPick: () => Promise<unknown>;
  onRemove: () => void;
}

/** A song or a video that comes with the card. */
export function EntryCardBenefitSection({ benefit, isSending, onPick, onRemove }: EntryCardBenefitSectionProps) {
  const { t } = useTranslator('consoleCampaignDetail');
  // The running state isn't taken from here, since the button follows `isSending`.
  const [pick] = useAsyncAction(onPick);
  return (
    <FormSection title={t('addBenefit')} description={t('addBenefitNote')}>
      <Stack spacing={3} sx={{ alignItems: 'center' }}>
        <Typography variant="caption" sx={{ alignSelf: 'flex-start', color: 'text.secondary' }}>
          {t('addBenefitDesc')}
        </Typography>
        {benefit && !isSending ? (
          <BenefitFileRow type={benefit.type} filename={benefit.name} onClick={() => pick()} onRemove={onRemove} />
        ) : (
          <Button variant="outlined" loading={isSending} onClick={() => pick()}>
            {t('selectFile')}
          </Button>
        )}
      </Stack>
    </FormSection>
  );
}
