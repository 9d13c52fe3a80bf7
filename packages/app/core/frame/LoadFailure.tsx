import { LoadAgain } from '../widgets/LoadAgain';
import { NotFoundView } from './NotFoundView';

/** Why a screen has nothing to show: there is no such record, or it couldn't be loaded. */
export type Failure = 'notFound' | 'failed';

export function LoadFailure({ failure }: { failure: Failure }) {
  return failure === 'notFound' ? <NotFoundView state={{ useNextRouter: true }} /> : <LoadAgain alone />;
}
