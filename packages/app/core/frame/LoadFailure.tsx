import { LoadAgain } from '../widgets/LoadAgain';
import { NotFoundView } from './NotFoundView';

/** Why a screen has nothing to show: there is no such record, or it couldn't be loaded. */
export type Failure = 'notFound' | 'failed';

export function LoadFailure({ failure }: { failure: Failure }) {
  return failure === 'notFound' ? <NotFoundView state={{ useNextRouter: true }} /> : <LoadAgain alone onLoad={askAgain} />;
}

/** Asks for all that is on display, so that no screen has to hand over its queries. */
async function askAgain() {
  // Who only sees the welcome needs no client; a screen that couldn't load has it.
  const { openGraphqlClient } = await import('~/data/client/useGraphqlClient');
  await openGraphqlClient().refetchQueries({ include: 'active' });
}
