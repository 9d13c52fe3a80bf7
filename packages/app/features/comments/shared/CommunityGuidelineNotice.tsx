/*
 * Renders one small paragraph from two translated strings, of which only the first is a link.
 */
import Typography from '@mui/material/Typography';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { ExternalLink } from '~/core/widgets/ExternalLink';
import { useTranslator } from '~/locales/useTranslator';

/** Asks for sensible comments, with a link to the guidelines. */
export function CommunityGuidelineNotice() {
  const { t } = useTranslator();
  // JSX drops the line break between the link and the suffix, so a space there has to come from
  // the translations.
  return (
    <Typography variant="caption" component="p" sx={{ mb: 5 }}>
      <ExternalLink href={helpPageUrl('thread')}>{t('noticePrefix')}</ExternalLink>
      {t('noticeSuffix')}
    </Typography>
  );
}
