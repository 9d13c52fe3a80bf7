import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, balancedText } from 'morvel-ui';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useAsyncAction } from '../forms/useAsyncAction';
import { findAbove, focusHeading } from '../router/useHeadingFocus';

interface RetryPromptProps {
  /** By default, all queries on the page that failed are refetched. */
  onRetry?: () => unknown;
  /** No automatic retry: it may reload the page, where the user may have written something. */
  byHand?: boolean;
  /** Centres it on a page that has nothing else to show. */
  alone?: boolean;
}

/** Says that something couldn't be loaded, with a button to retry. Once the device is online again, it retries by itself. */
export function RetryPrompt({ onRetry = refetchFailedQueries, byHand = false, alone = false }: RetryPromptProps) {
  const { t } = useTranslator();
  const [load, loading] = useAsyncAction(async () => onRetry());
  // If this fails too, the message below is still true.
  const tryAgain = () => void load().catch(() => undefined);
  const onOnline = useEffectEvent(tryAgain);
  useEffect(() => {
    if (byHand) return;
    window.addEventListener('online', onOnline);
    return () => window.removeEventListener('online', onOnline);
  }, [byHand]);

  const pressed = useRef<HTMLElement[]>(null);
  // What has loaded replaces the focused button. Screen readers go on above it.
  useEffect(() => () => void (pressed.current && focusHeading(pressed.current)), []);

  return (
    <Stack spacing={3} sx={{ alignItems: 'center', width: '100%', my: 6, ...(alone && middle) }}>
      <Typography role="alert" sx={{ color: 'text.secondary', textAlign: 'center', ...balancedText }}>
        {t('loadFailed')}
      </Typography>
      <Button
        variant="outlined"
        loading={loading}
        onClick={({ currentTarget }) => {
          pressed.current = findAbove(currentTarget);
          tryAgain();
        }}
      >
        {t('loadAgain')}
      </Button>
    </Stack>
  );
}

/** Imported late, since the first pages of guests need no GraphQL client. Where a query failed, it has been loaded already. */
const refetchFailedQueries = async () => (await import('~/data/client/useGraphqlClient')).refetchFailedQueries();

const middle = { minHeight: '80%', justifyContent: 'center' } as const;
