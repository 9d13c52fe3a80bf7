import { Button } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import { useOneAtATime } from '../forms/useOneAtATime';
import { NotFoundView } from './NotFoundView';
import { ServerErrorView } from './ServerErrorView';

/** Why a screen has nothing to show: there is no such record, or it couldn't be loaded. */
export type Failure = 'notFound' | 'failed';

export function LoadFailure({ failure }: { failure: Failure }) {
  const state = { useNextRouter: true };
  if (failure === 'notFound') return <NotFoundView state={state} />;
  return (
    <ServerErrorView state={state}>
      <AnotherTry />
    </ServerErrorView>
  );
}

/** Asks again for all that is on display, so that no screen has to hand over its queries. */
function AnotherTry() {
  const { t } = useTranslator();
  const [load, loading] = useOneAtATime(async () => {
    // Who only sees the welcome needs no client; a screen that couldn't load has it.
    const { openGraphqlClient } = await import('~/data/client/useGraphqlClient');
    await openGraphqlClient().refetchQueries({ include: 'active' });
  });
  return (
    <Button variant="outlined" loading={loading} onClick={() => load().catch(() => undefined)}>
      {t('loadAgain')}
    </Button>
  );
}
