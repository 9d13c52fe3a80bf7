import { NetworkStatus } from '@apollo/client';
import { useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { whyMissing } from '~/core/frame/whyMissing';
import { useRouter } from '~/core/router/useRouter';
import { usePages } from '~/core/widgets/usePagedList';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { UpdateCustomProfileDocument } from '~/data/documents/UpdateCustomProfile.generated';
import { useItemOperations } from '../shared/useItemOperations';
import { ConsoleItemDetailDocument, type ConsoleItemDetailQuery } from './ConsoleItemDetail.generated';

type WholeItem = NonNullable<ConsoleItemDetailQuery['item']>;

/** The list has loaded most of an item; the rest follows. */
export type ConsoleItem = Partial<WholeItem> & Pick<WholeItem, 'id' | 'type' | 'title'>;

/** The screen waits for these fields. A collection's grid has loaded little more than the title. */
const shownFirst = ['type', 'title', 'price', 'issuedNumber', 'salesStatus', 'isPublished'] as const;

export function useConsoleItemDetail() {
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { itemId: id = '' } = router.query;
  const { onRemove, ...toggles } = useItemOperations();
  const [updateCustomProfile] = useMutation(UpdateCustomProfileDocument);
  /** Keeps the item on display after its deletion, until the next screen can be drawn. */
  const [removed, setRemoved] = useState<ConsoleItem>();

  const answer = useQuery(ConsoleItemDetailDocument, {
    variables: { id },
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
    skip: !!removed,
  });
  const known = (answer.data as { item?: ConsoleItem | null } | undefined)?.item;
  const item = removed ?? (known && shownFirst.every((field) => known[field] !== undefined) ? known : undefined);
  const { list } = usePages(answer, () => known?.serials, { variables: { id } });

  return {
    state: {
      artistId: user?.uid ?? '',
      item,
      loading: !item || !!removed,
      failure: whyMissing(answer, item),
      serialList: { ...list, loading: list.loading || answer.networkStatus === NetworkStatus.fetchMore },
    },
    actions: {
      ...toggles,
      async onRemove() {
        setRemoved(item);
        try {
          await onRemove(id);
        } catch (error) {
          setRemoved(undefined);
          throw error;
        }
        router.goBack(routerPages.ConsoleItems);
      },
      onSettingAvatar: () => updateCustomProfile({ variables: { updateCustomProfileInputs: { avatarItemId: id } } }),
    },
  };
}
