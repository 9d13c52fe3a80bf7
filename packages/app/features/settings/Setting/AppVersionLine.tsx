/*
 * Prints the translated label and the text from versionText as a small centred line. userSelect
 * keeps the text selectable, so a user can copy it.
 */
import Typography from '@mui/material/Typography';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useTranslator } from '~/locales/useTranslator';
import { versionText } from './versionText';

/** The app's version, which the support team asks for. */
export function AppVersionLine() {
  const { t } = useTranslator('settings');
  return (
    <Typography variant="caption" component="p" sx={{ py: 6, color: 'text.hint', textAlign: 'center', userSelect: 'text' }}>
      {t('version')} {versionText(EnvironmentConfig)}
    </Typography>
  );
}
