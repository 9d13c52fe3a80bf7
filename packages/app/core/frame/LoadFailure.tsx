import { LoadAgain } from '../widgets/LoadAgain';
import { NotFoundView } from './NotFoundView';

/** Why a screen has nothing to show: there is no such record, or it couldn't be loaded. */
export type Failure = 'notFound' | 'failed';

export function LoadFailure({ failure }: { failure: Failure }) {
  return failure === 'notFound' ? <NotFoundView state={{ useNextRouter: true }} /> : <LoadAgain alone onLoad={askAgain} />;
}

/** Asks for all that is on display, so that no screen has to hand over its queries. */
async function askAgain() {
  // Loaded late, since the first pages of guests need no data client. A screen that failed to load has it already.
  const { openGraphqlClient } = await import('~/data/client/useGraphqlClient');
  await openGraphqlClient().refetchQueries({ include: 'active' });
}
