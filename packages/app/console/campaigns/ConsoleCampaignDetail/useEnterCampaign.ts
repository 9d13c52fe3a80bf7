import { v4 as createId } from 'uuid';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useCreateOnce } from '~/core/forms/useCreateOnce';
import { useRouter } from '~/core/router/useRouter';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import { CreateResourceDocument } from '../../shell/CreateResource.generated';
import { ConsoleCampaignDetailDocument, EntryCampaignDocument } from './ConsoleCampaignDetail.generated';
import { type EntryCard, groupEntryItemsByRarity, toEntryItem } from './entryCards';

/**
 * Enters the contest with these cards. After a lost answer it asks the server whether the entry has arrived, since nobody can
 * enter twice.
 */
export function useEnterCampaign(campaignId: string) {
  const { t } = useTranslator('consoleCampaignDetail');
  const { user } = useCurrentUser();
  const { routerPages, generatePath } = useRouter();
  const artistId = user?.uid ?? '';
  const client = useGraphqlClient();
  const [createResource] = useMutation(CreateResourceDocument);
  const [enter] = useMutation(EntryCampaignDocument);

  async function register(card: EntryCard) {
    const { benefit, front } = card;
    const variables = { filePath: benefit?.uri ?? front?.fileUrl ?? '', name: benefit?.name ?? createId() };
    const { createResource: resource } = (await createResource({ variables })).data;
    return toEntryItem(card, resource?.id ?? '');
  }

  return useCreateOnce({
    async create(cards: EntryCard[], requestId) {
      if (!cards.length) throw new Error(t('itemConversionFailed'));
      const items = groupEntryItemsByRarity(await Promise.all(cards.map(register)));
      await enter({ variables: { id: campaignId, inputs: { artistId, items } }, requestId });
      return { id: campaignId };
    },
    async find() {
      const variables = { code: campaignId, artistId };
      const { data } = await client.query({
        query: ConsoleCampaignDetailDocument,
        variables,
        fetchPolicy: 'network-only',
      });
      return data?.campaign?.isEntry ? { id: campaignId } : undefined;
    },
    correction: { page: () => generatePath(routerPages.ConsoleCampaignDetail, { campaignId }) },
  });
}
