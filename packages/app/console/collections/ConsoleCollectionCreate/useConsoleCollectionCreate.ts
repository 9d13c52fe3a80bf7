import { useOnScreen } from '~/core/router/useOnScreen';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { CreateCollectionInput } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import { useCreateListed } from '~/core/forms/useCreateListed';
import { ConsoleCollectionsDocument } from '../shared/ConsoleCollections.generated';
import type { CollectionForm } from '../shared/collectionForm';
import { CreateCollectionDocument } from './CreateCollection.generated';

export function useConsoleCollectionCreate() {
  const { router, routerPages } = useRouter();
  const { isOnScreen } = useOnScreen();
  const [create] = useMutation(CreateCollectionDocument);
  const createCollection = useCreateListed({
    create: async (inputs: CreateCollectionInput) => (await create({ variables: { inputs } })).data.createCollection,
    list: { query: ConsoleCollectionsDocument },
    readRows: ({ artistCollections }) => artistCollections?.edges,
    told: ['title', 'description'],
  });

  return {
    state: { upload: useFileUpload('consoleCollectionCreate') },
    actions: {
      async onSubmit({ title, description, thumbnailPath, hasNft, nft }: CollectionForm) {
        await createCollection({ title, description, thumbnailPath, nft: hasNft ? nft : null });
        if (isOnScreen()) router.goBack(routerPages.ConsoleCollections);
      },
    },
  };
}
