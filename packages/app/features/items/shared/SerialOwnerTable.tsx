/*
 * Builds the owner list of an item by turning two sources of serials into rows for SerialTable.
 * listOwnerRows splits them into `own` and `others`; the own rows come first and are marked with
 * isOwn. Paging props pass through untouched.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { useId } from 'react';
import type { PagedList } from '~/core/widgets/usePagedList';
import type { SerialItemOwnersFragment } from '~/data/documents/fragments/SerialItemOwners.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { PortfolioDetailQuery } from './ItemInformation.generated';
import { listOwnerRows } from './listOwnerRows';
import { type Copy, type Owner, SerialTable } from './SerialTable';

type OwnSerials = NonNullable<PortfolioDetailQuery['portfolio']>['serials'];

interface SerialOwnerTableProps extends Partial<PagedList> {
  /** Whose copies `serials` are. */
  user?: Owner | null;
  serials?: OwnSerials;
  itemSerials?: SerialItemOwnersFragment | null;
}

/**
 * The fields that both sources have in common, so that toCopy can take a serial from either.
 */
interface Serial {
  id: string;
  formattedSerialNumber?: string | null;
  formattedObtainedDate?: string | null;
  isNft?: boolean | null;
}

/**
 * The date depends on the owner: a copy without one gets no date, even if the serial carries it.
 */
const toCopy = (serial: Serial, owner: Owner | null | undefined): Copy => ({
  id: serial.id,
  number: serial.formattedSerialNumber,
  isNft: serial.isNft,
  date: owner && serial.formattedObtainedDate,
  owner,
});

/** Who holds which copy of an item. */
export function SerialOwnerTable({ user, serials, itemSerials, ...list }: SerialOwnerTableProps) {
  const { t } = useTranslator('itemInformation');
  const captionId = useId();
  // The edges are unwrapped to plain nodes first. An own row takes its owner from `user`, each
  // other row from the serial itself.
  const { own, others } = listOwnerRows(
    serials,
    itemSerials?.edges.map(({ node }) => node),
  );

  // The caption names the table through its id, which useId keeps unique if several tables are on
  // one page.
  return (
    <Stack spacing={2}>
      <Typography id={captionId} variant="caption" component="h2">
        {t('ownerList')}
      </Typography>
      <SerialTable
        {...list}
        aria-labelledby={captionId}
        headings={[t('serialNumber'), t('acquisitionDate'), t('owner')]}
        widths={[84, 100]}
        copies={[
          ...own.map((serial) => ({ ...toCopy(serial, user), isOwn: true })),
          ...others.map((serial) => toCopy(serial, serial.user)),
        ]}
      />
    </Stack>
  );
}
