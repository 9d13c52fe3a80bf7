/*
 * Creates a collection from the submitted form and then returns to the list of collections.
 */
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import { useFileUpload } from '../../shell/useFileUpload';
import type { CollectionForm } from '../shared/collectionForm';
import { CreateCollectionDocument } from './CreateCollection.generated';

export function useConsoleCollectionCreate() {
  const { router, routerPages } = useRouter();
  const [create] = useMutation(CreateCollectionDocument);

  return {
    state: { upload: useFileUpload('consoleCollectionCreate') },
    actions: {
      // `thumbnailResource` and `hasNft` are taken out, so they aren't sent. NFT settings filled
      // in before the option was switched off are replaced by null.
      async onSubmit({ thumbnailResource, hasNft, nft, ...input }: CollectionForm) {
        await create({ variables: { inputs: { ...input, nft: hasNft ? nft : null } } });
        router.goBack(routerPages.ConsoleCollections);
      },
    },
  };
}
