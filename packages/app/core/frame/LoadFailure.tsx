import type { Failure } from '../screen/whyMissing';
import { LoadAgain } from '../widgets/LoadAgain';
import { NotFoundView } from './NotFoundView';

export function LoadFailure({ failure }: { failure: Failure }) {
  return failure === 'notFound' ? <NotFoundView state={{ useNextRouter: true }} /> : <LoadAgain alone />;
}
