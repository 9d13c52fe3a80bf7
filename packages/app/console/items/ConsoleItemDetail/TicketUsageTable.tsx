/*
 * Lists the used tickets with their serial number, date of use and owner, picking them out of the
 * loaded pages of sold ones.
 */
import type { PagedList } from '~/core/widgets/usePagedList';
import type { SerialItemOwnersFragment } from '~/data/documents/fragments/SerialItemOwners.generated';
import { SerialTable } from '~/features/items/shared/SerialTable';
import { useTranslator } from '~/locales/useTranslator';

interface TicketUsageTableProps {
  artistId: string;
  list: PagedList;
  serials?: SerialItemOwnersFragment | null;
  /**
   * The total across all pages, against which the rows found so far are counted.
   */
  usedNumber: number;
}

/** The used tickets only; the server lists all that were sold. */
export function TicketUsageTable({ artistId, list, serials, usedNumber }: TicketUsageTableProps) {
  const { t } = useTranslator('consoleItemDetail');
  // Missing serials give an empty table.
  const used = (serials?.edges ?? []).map(({ node }) => node).filter(({ ticketStatus }) => ticketStatus?.isUsed);

  // Paging ends once every used ticket is found. With usedNumber 3, two rows allow another page
  // and three don't, even if more sold tickets follow. This hasNextPage must come after the
  // spread, or the list's own value would win.
  return (
    <SerialTable
      {...list}
      hasNextPage={list.hasNextPage && used.length < usedNumber}
      divided
      aria-label="serial-number-table"
      headings={[t('serialNumber'), t('usedAt'), t('owner')]}
      widths={[76, 116]}
      copies={used.map(({ id, formattedSerialNumber, isNft, ticketStatus, user }) => ({
        id,
        number: formattedSerialNumber,
        isNft,
        date: ticketStatus?.formattedUsedAt,
        owner: user,
        isOwn: user?.id === artistId,
      }))}
    />
  );
}
