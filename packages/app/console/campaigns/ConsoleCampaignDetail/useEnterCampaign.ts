import { v4 as createId } from 'uuid';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useGraphqlClient } from '~/data/client/useGraphqlClient';
import { useMutation } from '~/data/client/useMutation';
import { useTranslator } from '~/locales/useTranslator';
import { CreateResourceDocument } from '../../shell/CreateResource.generated';
import { ConsoleCampaignDetailDocument, EntryCampaignDocument } from './ConsoleCampaignDetail.generated';
import { type EntryCard, groupEntryItemsByRarity, toEntryItem } from './entryCards';

/** Returns a function that enters the campaign with the given cards. */
export function useEnterCampaign(campaignId: string) {
  const { t } = useTranslator('consoleCampaignDetail');
  const { user } = useCurrentUser();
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

  return async (cards: EntryCard[]) => {
    if (!cards.length) throw new Error(t('itemConversionFailed'));
    const items = groupEntryItemsByRarity(await Promise.all(cards.map(register)));
    try {
      await enter({ variables: { id: campaignId, inputs: { artistId, items } } });
    } catch (error) {
      // Each try registers the files again, so the server can't recognise it as the same mutation. It refuses a second entry if
      // the first one has succeeded without an answer.
      const variables = { code: campaignId, artistId };
      const { data } = await client.query({ query: ConsoleCampaignDetailDocument, variables, fetchPolicy: 'network-only' });
      if (!data?.campaign?.isEntry) throw error;
    }
  };
}
