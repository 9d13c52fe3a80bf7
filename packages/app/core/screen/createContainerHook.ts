import type { Presented } from './createContainer';

/** For a container that does more than join: of what the presenter returns, only `state` and `actions` go on. */
export function createContainerHook<Result extends Presented>(usePresenter: () => Result) {
  return function useContainer(): { state: Result['state']; actions: Result['actions'] } {
    const { state, actions } = usePresenter();
    return { state, actions };
  };
}
