/*
 * Lists the fixed notes on transfers as small print below the amounts.
 */
import Typography from '@mui/material/Typography';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Translation keys, shown in this order; another note needs an entry here and a text in
 * `consoleRevenue`.
 */
const notes = ['note1', 'note2', 'note3', 'note4', 'note5'] as const;

/** When and how the money is transferred. */
export function RevenueNotes() {
  const { t } = useTranslator('consoleRevenue');
  return (
    <Typography variant="caption" component="ul" sx={{ m: 0, pl: 5, color: 'text.secondary', '& li + li': { pt: 1 } }}>
      {notes.map((note) => (
        <li key={note}>{t(note)}</li>
      ))}
    </Typography>
  );
}
