/*
 * Shows a ticket with a button that opens and closes the sheet for using it. The sheet gets all
 * the serials of the holding, and works out from them what can be used.
 */
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { OwnedItemLayout, type OwnedItemViewProps, roundButton } from './OwnedItemLayout';
import { TicketUseSheet, type TicketUseSheetProps } from './TicketUseSheet';

export function OwnedTicketItemView({ onUseTicket, ...view }: OwnedItemViewProps & Pick<TicketUseSheetProps, 'onUseTicket'>) {
  // Kept here and not in the sheet, because the button toggles it and reports it as
  // `aria-expanded`.
  const [open, setOpen] = useState(false);
  return (
    <OwnedItemLayout
      {...view}
      size="large-square"
      buttons={<IconButton.Ticket {...roundButton} aria-expanded={open} onClick={() => setOpen(!open)} />}
    >
      <TicketUseSheet
        open={open}
        onClose={() => setOpen(false)}
        item={view.item}
        serials={view.portfolio.serials}
        onUseTicket={onUseTicket}
      />
    </OwnedItemLayout>
  );
}
