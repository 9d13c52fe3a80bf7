import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import type { CampaignEntryStatus } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

interface CampaignEntryStatusActionProps {
  id: string;
  title: string;
  entryStatus: CampaignEntryStatus;
}

/** A link to enter a campaign, or a sign that the artist has entered it. */
export function CampaignEntryStatusAction({ id, title, entryStatus }: CampaignEntryStatusActionProps) {
  const { t } = useTranslator('consoleCampaigns');
  const { routerPages, generatePath } = useRouter();
  if (entryStatus === 'canNotEntry') return null;
  if (entryStatus === 'isEntry')
    return (
      <Box component="span" sx={chip}>
        {t('isEntry')}
      </Box>
    );
  const label = t('canEntry');
  return (
    <Button
      size="small"
      color="error"
      href={generatePath(routerPages.ConsoleCampaignDetail, { campaignId: id })}
      // Each campaign in the list has this link, so its spoken name includes the title.
      aria-label={`${label.replace('\n', '')}: ${title}`}
      sx={{
        flexShrink: 0,
        width: 76,
        minWidth: 76,
        px: 1,
        borderRadius: '2px',
        color: 'white',
        textAlign: 'center',
        whiteSpace: 'pre-line',
      }}
    >
      {label}
    </Button>
  );
}

const chip = {
  typography: 'subtitle2',
  flexShrink: 0,
  width: 76,
  height: 20,
  lineHeight: '20px',
  borderRadius: 5,
  textAlign: 'center',
  whiteSpace: 'nowrap',
  bgcolor: 'secondary.main',
  color: 'secondary.contrastText',
} as const;
