import type { ComponentType } from 'react';

/** What a presenter hook returns: the data to show, and what the user can do. */
interface Presented {
  state: object;
  actions: object;
}

/** Creates a screen's component from its presenter hook and its view. */
export function createContainer<Result extends Presented>(
  usePresenter: () => Result,
  View: ComponentType<{ state: Result['state'] } & Result['actions']>,
) {
  return function Container() {
    const { state, actions } = usePresenter();
    return <View state={state} {...actions} />;
  };
}

/** What a view gets from its presenter: `state`, and each action under its own name. */
export type ViewProps<UsePresenter extends () => Presented> = {
  state: ReturnType<UsePresenter>['state'];
} & ReturnType<UsePresenter>['actions'];
