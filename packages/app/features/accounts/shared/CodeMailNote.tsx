import Typography from '@mui/material/Typography';
import { wholeWords } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';

interface CodeMailNoteProps {
  email: string;
  /** Says that a code was sent. */
  children: string;
}

/** Says where to look for the mailed code: a mistyped address is noticed here, or never. */
export function CodeMailNote({ email, children }: CodeMailNoteProps) {
  const { t } = useTranslator('mailAuth');
  return (
    <Typography variant="body2" component="div" sx={{ py: 6, whiteSpace: 'pre-line', ...wholeWords }}>
      {children}
      {/* Keeps its height while the address is read. */}
      <Typography variant="subtitle1" component="p" sx={{ my: 4, minHeight: '1.5em', overflowWrap: 'anywhere' }}>
        {email}
      </Typography>
      {t('spamNote')}
    </Typography>
  );
}
