import Typography from '@mui/material/Typography';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { useTranslator } from '~/locales/useTranslator';

/** Asks for kind words, with a link to what that means. */
export function CommunityGuidelineNotice() {
  const { t } = useTranslator();
  return (
    <Typography variant="caption" component="p" sx={{ mb: 5 }}>
      <ExternalLink href={helpPageUrl('thread')}>{t('noticePrefix')}</ExternalLink>
      {t('noticeSuffix')}
    </Typography>
  );
}
