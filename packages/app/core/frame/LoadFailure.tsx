/*
 * Shows the not-found view for a `notFound` failure and a retry prompt for any other.
 */
import type { Failure } from '../screen/getLoadFailure';
import { RetryPrompt } from '../widgets/RetryPrompt';
import { NotFoundView } from './NotFoundView';

export function LoadFailure({ failure }: { failure: Failure }) {
  return failure === 'notFound' ? <NotFoundView state={{ useNextRouter: true }} /> : <RetryPrompt alone />;
}
