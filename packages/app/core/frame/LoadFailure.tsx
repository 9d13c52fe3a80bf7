import { NotFoundView } from './NotFoundView';
import { ServerErrorView } from './ServerErrorView';

/** Why a screen has nothing to show: there is no such record, or it couldn't be loaded. */
export type Failure = 'notFound' | 'failed';

export function LoadFailure({ failure }: { failure: Failure }) {
  const View = failure === 'notFound' ? NotFoundView : ServerErrorView;
  return <View state={{ useNextRouter: true }} />;
}
