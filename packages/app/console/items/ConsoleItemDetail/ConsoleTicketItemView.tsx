/*
 * Shows a ticket on the flip card, with a button that opens a dialog about its terms and usage.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import type { PagedList } from '~/core/widgets/usePagedList';
import type { ConsoleItemActions } from './ConsoleItemActionBar';
import { ConsoleItemLayout, type ConsoleItemViewProps } from './ConsoleItemLayout';
import { TicketInformationDialog } from './TicketInformationDialog';

/** The dialog has the same buttons and list as the screen, so both get these. */
export interface TicketControls extends ConsoleItemActions {
  artistId: string;
  loading: boolean;
  serialList: PagedList;
}

/**
 * What remains in controls is exactly TicketControls, which this view doesn't read but passes on
 * to the dialog.
 */
export function ConsoleTicketItemView({ item, isFlipped, onFlip, ...controls }: ConsoleItemViewProps & TicketControls) {
  const [open, setOpen] = useState(false);
  // Unlike the buttons of some other views, this one doesn't flip the card; a click on the image
  // does. The dialog requires an item, so it is rendered only when there is one.
  return (
    <ConsoleItemLayout
      item={item}
      isFlipped={isFlipped}
      onFlip={onFlip}
      controls={
        <IconButton.Ticket
          size="small"
          bgcolor="primary.main"
          color="white"
          aria-haspopup="dialog"
          onClick={() => setOpen(true)}
        />
      }
    >
      {item && <TicketInformationDialog open={open} onClose={() => setOpen(false)} item={item} {...controls} />}
    </ConsoleItemLayout>
  );
}
