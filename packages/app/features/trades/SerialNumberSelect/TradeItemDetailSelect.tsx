/*
 * Shows the card of the item the fan has picked, with a bar below it to accept the item. The data
 * comes in as props from the wizard, and a skeleton fills the place of the card until the
 * portfolio is there. The owners dialog and the image viewer are opened from the card through
 * local state, while accepting and going back are left to the wizard.
 */
import Stack from '@mui/material/Stack';
import { Button, Fade } from 'morvel-ui';
import { useState } from 'react';
import { TabScreen } from '~/core/frame/TabScreen';
import { ItemViewer } from '~/core/media/ItemViewer';
import { ItemDetailCard } from '~/features/items/shared/ItemDetailCard';
import { ItemDetailCardSkeleton } from '~/features/items/shared/ItemDetailCardSkeleton';
import { useTranslator } from '~/locales/useTranslator';
import { SerialOwnersDialog } from './SerialOwnersDialog';
import { TradeRequestFrame } from './TradeRequestFrame';
import type { useOwnItem } from './useOwnItem';

export interface TradeItemDetailSelectProps extends ReturnType<typeof useOwnItem> {
  onItemDetailSelect: () => void;
  onClose: () => void;
}

/**
 * The card and its skeleton share this object, so both leave out the same part and the layout
 * matches when one replaces the other.
 */
const hidden = { trade: true };

/** The step that shows the details of an item before the fan offers it. */
export function TradeItemDetailSelect({ portfolio, failure, owners, onItemDetailSelect, onClose }: TradeItemDetailSelectProps) {
  const { t } = useTranslator('tradeItemDetailSelect');
  // One value for both overlays, so opening one can't leave the other open. Undefined means that
  // neither is shown.
  const [opened, setOpened] = useState<'owners' | 'viewer'>();
  const close = () => setOpened(undefined);
  // The button waits for the portfolio because the wizard reads the item's copies from it at the
  // moment of the tap.
  const selectBar = (
    <Stack sx={{ alignItems: 'center', p: 4, bgcolor: 'grey.100' }}>
      <Button size="large" disabled={!portfolio} onClick={onItemDetailSelect} sx={{ width: 244 }}>
        {t('selectItem')}
      </Button>
    </Stack>
  );

  return (
    <TabScreen bar={selectBar}>
      <TradeRequestFrame title={t('title')} failure={failure} onClose={onClose}>
        <Fade sx={{ py: 4 }}>
          {portfolio ? (
            <ItemDetailCard
              userItem={portfolio}
              hidden={hidden}
              viewable
              onClickSerial={() => setOpened('owners')}
              onClickExpansion={() => setOpened('viewer')}
            />
          ) : (
            <ItemDetailCardSkeleton hidden={hidden} />
          )}
        </Fade>
      </TradeRequestFrame>
      <SerialOwnersDialog open={opened === 'owners'} onClose={close} portfolio={portfolio} owners={owners} />
      <ItemViewer open={opened === 'viewer'} onClose={close} resource={portfolio?.item?.thumbnail?.front} />
    </TabScreen>
  );
}
