/*
 * Shows a campaign's title, its description, period and entry conditions, and below them the image
 * generated for it. What stands at the end depends on two props: without an avatar the notice asks
 * for a profile image, with one a skeleton holds the place until `eyecatch` arrives. Skeleton and
 * image have the same size, so nothing moves when one replaces the other.
 */
import Skeleton from '@mui/material/Skeleton';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Fade } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { ConsoleCampaignDetailFragment } from './ConsoleCampaignDetail.generated';
import { ProfileImageRequiredNotice } from './ProfileImageRequiredNotice';

interface CampaignOverviewSectionProps {
  campaign: ConsoleCampaignDetailFragment;
  /** URL of the campaign's image; undefined until it has been generated. */
  eyecatch: string | undefined;
  hasAvatarImage: boolean;
}

export function CampaignOverviewSection({ campaign, eyecatch, hasAvatarImage }: CampaignOverviewSectionProps) {
  const { t } = useTranslator('consoleCampaignDetail');
  const { title, description, formattedStartedAt, formattedEndedAt, entryCondition } = campaign;
  // Pairs of heading and text. The headings serve as React keys below, so their translations must
  // differ. `join` writes a null or undefined date as empty text, and the separator remains;
  // without an entry condition the heading stands above an empty text.
  const facts = [
    [t('contestOverview'), description],
    [t('dateTime'), [formattedStartedAt, formattedEndedAt].join(' 〜 ')],
    [t('entryConditions'), entryCondition?.description],
  ];

  return (
    <Stack spacing={5} sx={{ py: 6 }}>
      <Typography variant="h4" component="h1">
        {title}
      </Typography>
      {facts.map(([label, text]) => (
        <div key={label}>
          <Typography variant="subtitle1" component="h2" sx={{ pb: 1, color: 'text.secondary' }}>
            {label}
          </Typography>
          <Typography variant="body2" sx={{ whiteSpace: 'pre-line' }}>
            {text}
          </Typography>
        </div>
      ))}
      {hasAvatarImage ? (
        <Stack component="figure" spacing={2} sx={{ alignItems: 'center', m: 0 }}>
          {eyecatch ? (
            <Fade in sx={{ height: 165 }}>
              <img src={eyecatch} alt="" width={220} height={165} style={{ objectFit: 'cover', borderRadius: 4 }} />
            </Fade>
          ) : (
            <Skeleton variant="rectangular" width={220} height={165} />
          )}
          <Typography variant="caption" component="figcaption" sx={{ color: 'text.secondary' }}>
            {t('eyeCatchingImage')}
          </Typography>
        </Stack>
      ) : (
        <ProfileImageRequiredNotice />
      )}
    </Stack>
  );
}
