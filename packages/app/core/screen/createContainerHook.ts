import type { Presented } from './createContainer';

/**
 * For a container that does more than join a presenter to its view: of the presenter's result, only `state` and `actions` are
 * passed on.
 */
export function createContainerHook<Result extends Presented>(usePresenter: () => Result) {
  return function useContainer(): { state: Result['state']; actions: Result['actions'] } {
    const { state, actions } = usePresenter();
    return { state, actions };
  };
}
