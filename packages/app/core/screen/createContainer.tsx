import type { ComponentType } from 'react';

/** What a screen knows, and what it can do. */
export interface Presented {
  state: object;
  actions: object;
}

/** Joins a presenter to its view, for a screen that needs no more than that. */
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
