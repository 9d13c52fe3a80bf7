import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, balancedText } from 'morvel-ui';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useAsyncAction } from '../forms/useAsyncAction';
import { findAbove, focusHeading } from '../router/useHeadingFocus';

interface RetryPromptProps {
  /** Without it, whatever on display couldn't be loaded is asked for again. */
  onRetry?: () => unknown;
  /** For what may load the page anew: that is up to the user, who may have written something there. */
  byHand?: boolean;
  /** Stands in the middle of a page that has nothing else to show. */
  alone?: boolean;
}

/** Says that something couldn't be loaded, and offers another try. After a tunnel it tries by itself. */
export function RetryPrompt({ onRetry = refetchFailedQueries, byHand = false, alone = false }: RetryPromptProps) {
  const { t } = useTranslator();
  const [load, loading] = useAsyncAction(async () => onRetry());
  // When this try fails too, the sentence below still stands.
  const tryAgain = () => void load().catch(() => undefined);
  const onOnline = useEffectEvent(tryAgain);
  useEffect(() => {
    if (byHand) return;
    window.addEventListener('online', onOnline);
    return () => window.removeEventListener('online', onOnline);
  }, [byHand]);

  const pressed = useRef<HTMLElement[]>(null);
  // What has come takes the button's place. Screen readers go on above it.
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

/** Late, since the first pages of guests need no data client. Whatever failed to load has it already. */
const refetchFailedQueries = async () => (await import('~/data/client/useGraphqlClient')).refetchFailedQueries();

const middle = { minHeight: '80%', justifyContent: 'center' } as const;
