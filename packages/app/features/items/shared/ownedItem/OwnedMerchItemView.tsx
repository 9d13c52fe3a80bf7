/*
 * Shows a merch item with a button that flips its card; the layout's merch action leads to the
 * delivery management page, without passing on which item it came from.
 */
import { IconButton } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { OwnedItemLayout, type OwnedItemViewProps, useFlipButton } from './OwnedItemLayout';

export function OwnedMerchItemView(view: OwnedItemViewProps) {
  const { router, routerPages } = useRouter();
  const flipButton = useFlipButton(view.onReverseThumbnail);
  return (
    <OwnedItemLayout
      {...view}
      size="large"
      buttons={<IconButton.Rotate {...flipButton} />}
      onClickMerch={() => router.push(routerPages.DeliveryManagement)}
    />
  );
}
