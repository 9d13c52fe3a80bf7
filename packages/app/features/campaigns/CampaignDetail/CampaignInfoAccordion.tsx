import Accordion from '@mui/material/Accordion';
import AccordionDetails from '@mui/material/AccordionDetails';
import AccordionSummary from '@mui/material/AccordionSummary';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons, SkeletonText } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { acquisitionText } from './acquisitionText';
import type { CampaignDetailFragment } from './CampaignDetail.generated';

interface CampaignInfoAccordionProps {
  campaign?: CampaignDetailFragment | null;
  /** Tells when the points were counted. */
  campaignRanking: { formattedCreatedAt: string | null } | null;
  loading: boolean;
}

export function CampaignInfoAccordion({ campaign, campaignRanking, loading }: CampaignInfoAccordionProps) {
  const { t } = useTranslator('campaignDetail');
  if (loading) {
    return (
      <Box>
        {['25%', '75%', '50%', '25%'].map((width, line) => (
          <SkeletonText key={line} variant="medium" width={width} />
        ))}
      </Box>
    );
  }

  const lines = [
    `${t('holdingPeriod')}：${campaign?.formattedStartedAt ?? ''} 〜 ${campaign?.formattedEndedAt ?? ''}`,
    `${t('acquisitionMethod')}：${acquisitionText(campaign?.acquisitionPoints, t)}`,
    `${t('aggregationTime')} : ${campaignRanking?.formattedCreatedAt ?? ''}`,
  ];
  return (
    <Accordion variant="outlined" disableGutters>
      <AccordionSummary expandIcon={<Icons.DownArrow />}>
        <Box>
          {lines.map((line) => (
            <Typography key={line} variant="body2" component="span" sx={{ display: 'block' }}>
              {line}
            </Typography>
          ))}
        </Box>
      </AccordionSummary>
      <AccordionDetails>
        <Typography variant="body2">{campaign?.description}</Typography>
      </AccordionDetails>
    </Accordion>
  );
}
