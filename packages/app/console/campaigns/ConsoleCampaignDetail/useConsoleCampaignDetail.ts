/*
 * Holds the state and actions of the campaign screen. The query's answer decides whether the
 * artist can enter, and only then do the image templates for the cards reach `useEntryCards`.
 * `onCheck` completes the cards and keeps them in `cards`, which opens the confirmation;
 * `onCancel` clears them, and `onEnter` sends exactly those cards.
 */
import { NetworkStatus } from '@apollo/client';
import { useRef, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { useMessage } from '~/core/messages/useMessage';
import { useActiveScreen } from '~/core/router/useActiveScreen';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleCampaignDetailDocument } from './ConsoleCampaignDetail.generated';
import type { EntryCard } from './entryCards';
import { useEnterCampaign } from './useEnterCampaign';
import { useEntryCards } from './useEntryCards';
import { useTemplateImages } from './useTemplateImages';

export function useConsoleCampaignDetail() {
  const { t } = useTranslator('consoleCampaignDetail');
  const { showError, dismiss } = useMessage();
  const { user } = useCurrentUser();
  const { router, routerPages } = useRouter();
  const { campaignId = '' } = router.query;
  const { isStillActive } = useActiveScreen();
  // Without `notifyOnNetworkStatusChange` a change of `networkStatus` alone need not render again,
  // and the templates below wait for that status.
  const answer = useQuery(ConsoleCampaignDetailDocument, {
    variables: { code: campaignId, artistId: user?.uid ?? '' },
    notifyOnNetworkStatusChange: true,
  });
  const { data, networkStatus } = answer;
  const campaign = data?.campaign;
  const hasAvatarImage = !!data?.artist?.avatar?.uri;
  const canEnter = hasAvatarImage && !campaign?.isEntry;

  // Each generated image costs money: none is generated while the artist can't see it, or while its template may change.
  const { gacha, items } = (hasAvatarImage && networkStatus !== NetworkStatus.loading && campaign?.imageTemplates) || {};
  // While the templates are held back, `gacha` is undefined, so no template is passed on.
  const eyecatch = useTemplateImages([gacha?.banner]).pictureOf(gacha?.banner);
  const { complete, ...entry } = useEntryCards(campaign?.entryCondition, canEnter ? items : undefined);
  const enter = useEnterCampaign(campaignId);
  /** The complete cards, while the artist is asked to confirm the entry. */
  const [cards, setCards] = useState<EntryCard[]>();
  const [failedTries, setFailedTries] = useState(0);
  // A ref, because the id of the last message is needed only to dismiss it and must not cause a
  // render.
  const errorId = useRef(0);

  return {
    state: {
      campaign,
      eyecatch,
      hasAvatarImage,
      entry: canEnter ? entry : undefined,
      failedTries,
      isConfirming: !!cards,
      failure: getLoadFailure(answer, campaign),
    },
    actions: {
      async onCheck() {
        dismiss(errorId.current);
        const completed = await complete();
        // Counts from the latest value, since time has passed during the await. Two failures give
        // 1, then 2, and the list scrolls each time; a success resets the count to 0 and removes
        // the marks.
        setFailedTries((tries) => (completed ? 0 : tries + 1));
        if (completed) setCards(completed);
        else errorId.current = showError(t('formError'));
      },
      onCancel: () => setCards(undefined),
      async onEnter() {
        // An empty list makes `enter` throw. On any error the lines after it are skipped and
        // `cards` stays set, so the same cards can be sent again.
        await enter(cards ?? []);
        // Checked after the request, because the artist may have left the screen meanwhile and
        // must not be pulled back to the list.
        if (isStillActive()) router.returnTo(routerPages.ConsoleCampaigns);
      },
    },
  };
}
