/*
 * The first step of the dialog: a frame that shows a skeleton until the item is there, then the
 * item's body. A failure goes to the frame, not to the body, so the body needs no error state of
 * its own.
 */
import { Fade } from 'morvel-ui';
import type { MouseEventHandler } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import type { Failure } from '~/core/screen/getLoadFailure';
import { OwnedItemDetailSkeleton } from '~/features/items/shared/ownedItem/OwnedItemDetailSkeleton';
import type { CollectionItemDetailQuery } from './CollectionItemDetail.generated';
import { CollectionItemDetailBody } from './CollectionItemDetailBody';

interface CollectionItemDetailStepProps {
  item?: CollectionItemDetailQuery['item'];
  /**
   * The body is mounted only once this is false, so the `loading` passed on to it is false, too.
   */
  loading: boolean;
  failure?: Failure;
  onNextStep: MouseEventHandler<HTMLElement>;
}

export function CollectionItemDetailStep({ item, loading, failure, onNextStep }: CollectionItemDetailStepProps) {
  return (
    <PageFrame page="CollectionItemDetail" failure={failure} header={{ type: 'modal' }}>
      <Fade sx={{ height: '100%' }}>
        {loading ? (
          <OwnedItemDetailSkeleton />
        ) : (
          <CollectionItemDetailBody item={item} loading={loading} onNextStep={onNextStep} />
        )}
      </Fade>
    </PageFrame>
  );
}
