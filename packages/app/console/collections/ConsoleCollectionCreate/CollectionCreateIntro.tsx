/*
 * Renders the introductory text above the form for a new collection, and a link to more details if
 * the configuration has a help address.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { TextLink, wholeWords } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useExternalLink } from '~/core/links/useExternalLink';
import { useTranslator } from '~/locales/useTranslator';

const { helpUrl } = EnvironmentConfig;

/** Explains what a collection is for, with a link to the help page. */
export function CollectionCreateIntro() {
  const { t } = useTranslator('consoleCollectionCreate');
  // Called even without a help address, since hooks must run in the same order on each render. The
  // condition is on the link below instead.
  const help = useExternalLink(helpUrl);
  return (
    <Box sx={{ py: 6 }}>
      <Typography variant="body2" sx={{ color: 'text.secondary', ...wholeWords }}>
        {t('description')}
      </Typography>
      {helpUrl && (
        <TextLink component="button" type="button" variant="caption" {...help} sx={{ pt: 2 }}>
          {t('gotoDetail')}
        </TextLink>
      )}
    </Box>
  );
}
