/*
 * Holds the two steps of the dialog in one screen, so that going back from the owners to the item
 * needs no new page or query. `step` drives the tab panels, the heading focus and the back
 * handling alike. The way forward passes the login guard; the way back is `showItem`, from the
 * header's button or by going back.
 */
import { useState } from 'react';
import { useAnalytics } from '~/core/analytics/useAnalytics';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { MainContainer } from '~/core/frame/MainContainer';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useLoginGuard } from '~/core/loginPrompt/useLoginGuard';
import { useCloseOnBack } from '~/core/router/useCloseOnBack';
import { useHeadingFocus } from '~/core/router/useHeadingFocus';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { TabPanels } from '~/core/widgets/TabPanels';
import { CollectionItemDetailStep } from './CollectionItemDetailStep';
import { TradeRequestUserSelect } from './TradeRequestUserSelect';
import { useCollectionItemDetail } from './useCollectionItemDetail';

const { applicationKey } = EnvironmentConfig;

/** Two steps: an item that the fan lacks, then the owners who could trade it. */
export function CollectionItemDetailTemplate({ state }: ViewProps<typeof useCollectionItemDetail>) {
  const { analytics } = useAnalytics();
  const { handleLoginModal } = useLoginGuard();
  const [step, setStep] = useState(0);
  useHeadingFocus(step);
  const showItem = () => setStep(0);
  // Only the second step takes over going back, to return to the item. On the first there is no
  // handler.
  useCloseOnBack(step === 1 ? showItem : undefined);
  const { item, loading, failure } = state;
  // Empty until the item has loaded; both the second step and the analytics take it from here.
  const itemId = item?.id ?? '';

  function showUsers() {
    analytics?.track('click_tradableUsers', { applicationKey, itemId });
    // A missing item, a null connection and an empty list all count as no data. The edges are
    // counted as loaded, before `TradeRequestUserSelect` filters them.
    if (!item?.tradableUsers?.edges.length) {
      analytics?.track('impression_noData', { applicationKey, itemId, name: 'tradableUsers' });
    }
    setStep(1);
  }

  return (
    <ArtistThemeProvider artistId={item?.issuedArtist?.id}>
      <SafeAreaContainer>
        <MainContainer sx={{ height: '100%' }}>
          <TabPanels value={step} sx={{ height: '100%' }}>
            <CollectionItemDetailStep item={item} loading={loading} failure={failure} onNextStep={handleLoginModal(showUsers)} />
            <TradeRequestUserSelect
              list={state.tradableUsers}
              itemId={itemId}
              tradableUsers={item?.tradableUsers}
              onClose={showItem}
            />
          </TabPanels>
        </MainContainer>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

export const CollectionItemDetailContainer = createContainer(useCollectionItemDetail, CollectionItemDetailTemplate);
