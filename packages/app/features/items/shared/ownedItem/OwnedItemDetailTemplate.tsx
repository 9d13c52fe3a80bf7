import type { Failure } from '~/core/frame/LoadFailure';
import type { OwnedItem, useOwnedItemActions } from './useOwnedItemActions';

export type OwnedItemActions = ReturnType<typeof useOwnedItemActions>['actions'];

export interface OwnedItemDetailTemplateProps extends OwnedItemActions {
  state: {
    loading: boolean;
    customProfileUpdating: boolean;
    portfolio?: OwnedItem | null;
    failure?: Failure;
  };
  /** Without it, closing goes back. */
  onClose?: () => void;
}

/** One item that the fan owns; a whole screen, also inside a modal. */
export function OwnedItemDetailTemplate(_: OwnedItemDetailTemplateProps) {
  return null;
}
