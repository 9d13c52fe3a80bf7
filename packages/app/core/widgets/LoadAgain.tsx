import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, fewLines } from 'morvel-ui';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useOneAtATime } from '../forms/useOneAtATime';
import { findAbove, hearHeading } from '../router/useHeadingFocus';

interface LoadAgainProps {
  /** Without it, whatever on display couldn't be loaded is asked for again. */
  onLoad?: () => unknown;
  /** For what may load the page anew: that is up to the user, who may have written something there. */
  byHand?: boolean;
  /** Stands in the middle of a page that has nothing else to show. */
  alone?: boolean;
}

/** Says that something couldn't be loaded, and offers another try. After a tunnel it tries by itself. */
export function LoadAgain({ onLoad = askForWhatFailed, byHand = false, alone = false }: LoadAgainProps) {
  const { t } = useTranslator();
  const [load, loading] = useOneAtATime(async () => onLoad());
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
  useEffect(() => () => void (pressed.current && hearHeading(pressed.current)), []);

  return (
    <Stack spacing={3} sx={{ alignItems: 'center', width: '100%', my: 6, ...(alone && middle) }}>
      <Typography role="alert" sx={{ color: 'text.secondary', textAlign: 'center', ...fewLines }}>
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
const askForWhatFailed = async () => (await import('~/data/client/useGraphqlClient')).askForWhatFailed();

const middle = { minHeight: '80%', justifyContent: 'center' } as const;
