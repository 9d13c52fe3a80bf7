/*
 * Combines the owned-item hook with a template from the shared folder into one component.
 */
import { createContainer } from '~/core/screen/createContainer';
import { OwnedItemDetailTemplate } from '../shared/ownedItem/OwnedItemDetailTemplate';
import { useOwnedItemDetail } from './useOwnedItemDetail';

export const OwnedItemDetailContainer = createContainer(useOwnedItemDetail, OwnedItemDetailTemplate);
