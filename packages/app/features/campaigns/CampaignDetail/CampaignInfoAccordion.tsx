/*
 * Shows a campaign's period, its ways to earn points and the counting time in the summary of an
 * accordion, with the description folded inside. While loading, placeholder lines stand in for the
 * whole accordion.
 */
import Accordion from '@mui/material/Accordion';
import AccordionDetails from '@mui/material/AccordionDetails';
import AccordionSummary from '@mui/material/AccordionSummary';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Icons, SkeletonText } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { acquisitionTexts } from './acquisitionTexts';
import type { CampaignDetailFragment } from './CampaignDetail.generated';

interface CampaignInfoAccordionProps {
  campaign?: CampaignDetailFragment | null;
  /** Has the time at which the points were counted. */
  campaignRanking: { formattedCreatedAt: string | null } | null | undefined;
  loading: boolean;
}

export function CampaignInfoAccordion({ campaign, campaignRanking, loading }: CampaignInfoAccordionProps) {
  const { t } = useTranslator('campaignDetail');
  // Returns before any text is put together. The placeholders are keyed by index because the width
  // 25% occurs twice.
  if (loading) {
    return (
      <Box>
        {['25%', '75%', '50%', '25%'].map((width, line) => (
          <SkeletonText key={line} variant="medium" width={width} />
        ))}
      </Box>
    );
  }

  // The first way shares a part with the label, the others become parts of their own. Two texts A
  // and B give the label with A, then B, which may wrap to the next row. With no texts `way` is
  // empty and the label stands alone.
  const [way = '', ...furtherWays] = acquisitionTexts(campaign?.acquisitionPoints, t);
  // Each inner array is one line, and its first part doubles as the React key, so the labels must
  // differ. Missing dates leave the label with a blank, not the word "undefined".
  const lines = [
    [`${t('holdingPeriod')}：${campaign?.formattedStartedAt ?? ''} 〜`, campaign?.formattedEndedAt],
    [`${t('acquisitionMethod')}：${way}`, ...furtherWays],
    [`${t('aggregationTime')} : ${campaignRanking?.formattedCreatedAt ?? ''}`],
  ];
  return (
    <Accordion variant="outlined" disableGutters>
      <AccordionSummary expandIcon={<Icons.DownArrow />}>
        <Box>
          {lines.map((parts) => (
            // A line that is too long wraps between its parts: a time stays with its date, a number of points with its text.
            <Typography key={parts[0]} variant="body2" component="span" sx={{ display: 'flex', flexWrap: 'wrap', columnGap: 2 }}>
              {parts.map((part, index) => (
                <span key={index}>{part}</span>
              ))}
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
