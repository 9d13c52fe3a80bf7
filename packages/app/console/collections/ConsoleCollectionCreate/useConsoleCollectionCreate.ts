import { useCreateListed } from '~/core/forms/useCreateListed';
import { useRouter } from '~/core/router/useRouter';
import { useMutation } from '~/data/client/useMutation';
import type { CreateCollectionInput } from '~/data/types/schema.generated';
import { useFileUpload } from '../../shell/useFileUpload';
import { ConsoleCollectionsDocument } from '../shared/ConsoleCollections.generated';
import type { CollectionForm } from '../shared/collectionForm';
import { UpdateCollectionDocument } from '../shared/UpdateCollection.generated';
import { CreateCollectionDocument } from './CreateCollection.generated';

export function useConsoleCollectionCreate() {
  const { router, routerPages, generatePath } = useRouter();
  const [create] = useMutation(CreateCollectionDocument);
  const [update] = useMutation(UpdateCollectionDocument);
  const createCollection = useCreateListed({
    create: async (inputs: CreateCollectionInput, requestId: string) =>
      (await create({ variables: { inputs }, requestId })).data.createCollection,
    list: { query: ConsoleCollectionsDocument },
    readRows: ({ artistCollections }) => artistCollections?.edges,
    matchBy: ['title', 'description'],
    correction: {
      update: ({ id }, { nft: _, ...input }) => update({ variables: { input: { id, ...input } } }),
      fixed: () => ['nft'],
      page: ({ id: collectionId }) => generatePath(routerPages.ConsoleCollectionDetail, { collectionId }),
    },
  });

  return {
    state: { upload: useFileUpload('consoleCollectionCreate') },
    actions: {
      async onSubmit({ thumbnailResource, hasNft, nft, ...input }: CollectionForm) {
        await createCollection({ ...input, nft: hasNft ? nft : null });
        router.goBack(routerPages.ConsoleCollections);
      },
    },
  };
}
