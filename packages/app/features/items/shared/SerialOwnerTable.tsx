import Avatar from '@mui/material/Avatar';
import Stack from '@mui/material/Stack';
import Table from '@mui/material/Table';
import TableCell from '@mui/material/TableCell';
import TableHead from '@mui/material/TableHead';
import TableRow from '@mui/material/TableRow';
import Typography from '@mui/material/Typography';
import { Fragment, useId } from 'react';
import { Icons, SerialNumber, SkeletonText, TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteTableBody } from '~/core/widgets/InfiniteTableBody';
import type { PagedList } from '~/core/widgets/usePagedList';
import type { SerialItemOwnersFragment } from '~/data/documents/fragments/SerialItemOwners.generated';
import { useTranslator } from '~/locales/useTranslator';
import type { PortfolioDetailQuery } from './ItemInformation.generated';
import { listOwnerRows } from './listOwnerRows';

type OwnSerials = NonNullable<PortfolioDetailQuery['portfolio']>['serials'];

interface Owner {
  id: string;
  displayName?: string | null;
  avatar?: { smallUri?: string | null } | null;
}

interface SerialOwnerTableProps extends Partial<PagedList> {
  /** Whose copies `serials` are. */
  user?: Owner | null;
  serials?: OwnSerials;
  itemSerials?: SerialItemOwnersFragment | null;
}

/** Who holds which copy of an item. */
export function SerialOwnerTable({ user, serials, itemSerials, ...list }: SerialOwnerTableProps) {
  const { t } = useTranslator('itemInformation');
  const captionId = useId();
  const { own, others } = listOwnerRows(
    serials,
    itemSerials?.edges.map(({ node }) => node),
  );
  const nodes = [
    ...own.map((serial) => <OwnerRow key={serial.id} serial={serial} owner={user} isOwn />),
    ...others.map((serial) => <OwnerRow key={serial.id} serial={serial} owner={serial.user} />),
  ];

  return (
    <Stack spacing={2}>
      <Typography id={captionId} variant="caption" component="h2">
        {t('ownerList')}
      </Typography>
      <Table size="small" aria-labelledby={captionId} sx={{ '& td, & th': { px: 2 } }}>
        <TableHead>
          <TableRow sx={{ whiteSpace: 'pre-line' }}>
            <TableCell sx={{ width: 84, minWidth: 84, boxSizing: 'border-box' }}>{t('serialNumber')}</TableCell>
            <TableCell sx={{ width: 100, minWidth: 100, boxSizing: 'border-box' }}>{t('acquisitionDate')}</TableCell>
            <TableCell>{t('owner')}</TableCell>
          </TableRow>
        </TableHead>
        <InfiniteTableBody
          nodes={nodes}
          component={Fragment}
          {...list}
          colSpan={3}
          loadingComponent={
            <TableRow>
              <TableCell colSpan={3} sx={{ border: 0 }}>
                <SkeletonText variant="large" numberOfLine={8} />
              </TableCell>
            </TableRow>
          }
        />
      </Table>
    </Stack>
  );
}

interface OwnerRowProps {
  serial: { formattedSerialNumber?: string | null; formattedObtainedDate?: string | null; isNft?: boolean | null };
  owner?: Owner | null;
  isOwn?: boolean;
}

function OwnerRow({ serial, owner, isOwn }: OwnerRowProps) {
  const { routerPages, generatePath } = useRouter();
  return (
    <TableRow sx={{ bgcolor: isOwn ? 'grey.50' : undefined }}>
      <TableCell>
        <Stack direction="row" spacing={1} sx={{ alignItems: 'center' }}>
          <SerialNumber label={serial.formattedSerialNumber} />
          {serial.isNft && <Icons.Nft fontSize="small" titleAccess="NFT" />}
        </Stack>
      </TableCell>
      <TableCell>{owner && serial.formattedObtainedDate}</TableCell>
      {/* The width is what the others leave; a long name must not push it. */}
      <TableCell sx={{ maxWidth: 0 }}>
        {owner && (
          <TextLink href={generatePath(routerPages.UserProfile, { userId: owner.id })} color="text.primary" sx={ownerLink}>
            <Avatar src={owner.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
            <Typography variant="body2" component="span" noWrap>
              {owner.displayName}
            </Typography>
          </TextLink>
        )}
      </TableCell>
    </TableRow>
  );
}

const ownerLink = { display: 'flex', alignItems: 'center', gap: 2, minWidth: 0 } as const;
