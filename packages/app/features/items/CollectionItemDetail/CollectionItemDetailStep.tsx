/*
 * Shows one collection item in a full-screen modal frame, driven by its props. While `loading` is
 * set a skeleton stands in for the body; afterwards the body gets the item and the click handler
 * for moving on. A failure goes to the frame, not to the body.
 */
import type { MouseEventHandler } from 'react';
import { Fade } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import type { Failure } from '~/core/frame/LoadFailure';
import { PageMeta } from '~/core/frame/PageMeta';
import { useRouter } from '~/core/router/useRouter';
import { OwnedItemDetailSkeleton } from '../shared/ownedItem/OwnedItemDetailSkeleton';
import type { CollectionItemDetailQuery } from './CollectionItemDetail.generated';
import { CollectionItemDetailBody } from './CollectionItemDetailBody';

interface CollectionItemDetailStepProps {
  /**
   * Optional, because the query may have no answer yet or may answer without an item.
   */
  item?: CollectionItemDetailQuery['item'];
  loading: boolean;
  failure?: Failure;
  onNextStep: MouseEventHandler<HTMLElement>;
}

export function CollectionItemDetailStep({ item, loading, failure, onNextStep }: CollectionItemDetailStepProps) {
  const { routerNames } = useRouter();
  return (
    <BaseLayout isFullScreen failure={failure} header={{ back: true, type: 'modal' }}>
      <PageMeta title={routerNames.CollectionItemDetail} />
      <Fade sx={{ height: '100%' }}>
        {loading ? (
          <OwnedItemDetailSkeleton />
        ) : (
          <CollectionItemDetailBody item={item} loading={loading} onNextStep={onNextStep} />
        )}
      </Fade>
    </BaseLayout>
  );
}
