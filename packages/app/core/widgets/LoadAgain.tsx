import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, fewLines } from 'morvel-ui';
import { useEffect, useRef } from 'react';
import { useTranslator } from '~/locales/useTranslator';
import { useOneAtATime } from '../forms/useOneAtATime';
import { findAbove, hearHeading } from '../router/useHeadingFocus';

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
  const pressed = useRef<HTMLElement[]>(null);
  // What has come takes the button's place. Screen readers go on above it.
  useEffect(() => () => void (pressed.current && hearHeading(pressed.current)), []);

  return (
    <Stack spacing={3} sx={{ alignItems: 'center', width: '100%', my: 6, ...(alone && middle) }}>
      <Typography role="alert" sx={{ color: 'text.secondary', textAlign: 'center', ...fewLines }}>
        {t('loadFailed')}
      </Typography>
      {/* When this try fails too, the sentence above still stands. */}
      <Button
        variant="outlined"
        loading={loading}
        onClick={({ currentTarget }) => {
          pressed.current = findAbove(currentTarget);
          load().catch(() => undefined);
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
