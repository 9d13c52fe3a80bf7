/*
 * Lays out the page that lists a fan's copies of an item, from the state that
 * `useOwnedItemNftItems` returns. A loading view comes first, then the introduction, the help link
 * and the prompt, followed by one row for each copy or a text that there is none.
 */
import Typography from '@mui/material/Typography';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { NftCentredLoading } from '../shared/nft/NftCentredLoading';
import { NftHowToLink } from './NftHowToLink';
import { NftItemsIntroHeader, NftSerialPrompt } from './NftItemsIntro';
import { NftSerialRow } from './NftSerialRow';
import { useOwnedItemNftItems } from './useOwnedItemNftItems';

/** A fan's copies of one item, each of which can become an NFT. */
export function OwnedItemNftItemsTemplate({ state }: ViewProps<typeof useOwnedItemNftItems>) {
  const { t } = useTranslator('nftItems');
  // A `failure` other than 'failed' doesn't reach the frame. As it also ends `loading`, the page
  // then shows `serialNotFound`, just as it does for an item whose `serials` are missing or empty.
  const { loading, item, serials, failure } = state;
  return (
    // Only a failed load replaces the page. That the fan owns no copy is said below.
    <PageFrame page="OwnedItemNftItems" margin failure={failure === 'failed' ? failure : undefined} header={{ title: 'NFT' }}>
      {loading ? (
        <NftCentredLoading />
      ) : (
        <>
          <NftItemsIntroHeader />
          <NftHowToLink />
          <NftSerialPrompt />
          {item && serials?.length ? (
            <ul style={{ margin: 0, padding: 0, listStyle: 'none' }}>
              {serials.map((serial) => (
                <NftSerialRow key={serial.id} itemId={item.id} serial={serial} />
              ))}
            </ul>
          ) : (
            <Typography sx={{ py: 6, textAlign: 'center' }}>{t('serialNotFound')}</Typography>
          )}
        </>
      )}
    </PageFrame>
  );
}

export const OwnedItemNftItemsContainer = createContainer(useOwnedItemNftItems, OwnedItemNftItemsTemplate);
