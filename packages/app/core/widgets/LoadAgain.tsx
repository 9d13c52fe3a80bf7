import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, fewLines } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { useOneAtATime } from '../forms/useOneAtATime';

interface LoadAgainProps {
  /** Without it, whatever on display couldn't be loaded is asked for again. */
  onLoad?: () => unknown;
  /** Stands in the middle of a page that has nothing else to show. */
  alone?: boolean;
}

/** Says that something couldn't be loaded, and offers another try. */
export function LoadAgain({ onLoad = askForWhatFailed, alone = false }: LoadAgainProps) {
  const { t } = useTranslator();
  const [load, loading] = useOneAtATime(async () => onLoad());
  return (
    <Stack role="alert" spacing={3} sx={{ alignItems: 'center', width: '100%', my: 6, ...(alone && middle) }}>
      <Typography sx={{ color: 'text.secondary', textAlign: 'center', ...fewLines }}>{t('loadFailed')}</Typography>
      {/* When this try fails too, the sentence above still stands. */}
      <Button variant="outlined" loading={loading} onClick={() => load().catch(() => undefined)}>
        {t('loadAgain')}
      </Button>
    </Stack>
  );
}

/** Asks for nothing else: other parts of the page are in use. */
export async function askForWhatFailed() {
  // Loaded late, since the first pages of guests need no data client. Whatever failed to load has it already.
  const { openGraphqlClient } = await import('~/data/client/useGraphqlClient');
  const queries = [...openGraphqlClient().getObservableQueries()];
  await Promise.all(queries.filter((query) => query.getCurrentResult().error).map((query) => query.refetch()));
}

const middle = { minHeight: '80%', justifyContent: 'center' } as const;
