import Avatar from '@mui/material/Avatar';
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Table from '@mui/material/Table';
import TableCell from '@mui/material/TableCell';
import TableHead from '@mui/material/TableHead';
import TableRow from '@mui/material/TableRow';
import Typography from '@mui/material/Typography';
import { Fragment, type ReactNode } from 'react';
import { Icons, SerialNumber, SkeletonText, TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteTableBody } from '~/core/widgets/InfiniteTableBody';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useSearchForRows } from '~/core/widgets/useSearchForRows';
import type { SerialItemOwnersFragment } from '~/data/documents/fragments/SerialItemOwners.generated';
import { useTranslator } from '~/locales/useTranslator';

interface TicketUsageTableProps {
  artistId: string;
  list: PagedList;
  serials?: SerialItemOwnersFragment | null;
  usedNumber: number;
}

type Copy = SerialItemOwnersFragment['edges'][number]['node'];

/** Used tickets alone; the server lists all that were sold. */
export function TicketUsageTable({ artistId, list, serials, usedNumber }: TicketUsageTableProps) {
  const { t } = useTranslator('consoleItemDetail');
  const used = (serials?.edges ?? []).map(({ node }) => node).filter(({ ticketStatus }) => ticketStatus?.isUsed);
  const hasNextPage = list.hasNextPage && used.length < usedNumber;
  const paging = useSearchForRows({ ...list, hasNextPage }, used.length);

  return (
    <Table size="small" aria-label="serial-number-table" sx={{ '& td, & th': { px: 2 } }}>
      <TableHead>
        <TableRow sx={{ whiteSpace: 'pre-line' }}>
          <TableCell sx={{ width: 76 }}>{t('serialNumber')}</TableCell>
          <TableCell sx={{ width: 116 }}>{t('usedAt')}</TableCell>
          <TableCell>{t('owner')}</TableCell>
        </TableRow>
      </TableHead>
      <InfiniteTableBody
        {...paging}
        nodes={used.map((copy) => <UsedTicketRow key={copy.id} copy={copy} isOwn={copy.user?.id === artistId} />)}
        component={Fragment}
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
  );
}

function UsedTicketRow({ copy, isOwn }: { copy: Copy; isOwn: boolean }) {
  const { routerPages, generatePath } = useRouter();
  const { user } = copy;
  return (
    <TableRow sx={{ bgcolor: isOwn ? 'grey.50' : undefined }}>
      <TableCell>
        <Stack direction="row" spacing={1} sx={{ alignItems: 'center' }}>
          <SerialNumber label={copy.formattedSerialNumber} />
          {copy.isNft && <Icons.Nft filledColor fontSize="small" titleAccess="NFT" />}
        </Stack>
      </TableCell>
      <TableCell>
        <Divided>
          <span>{copy.ticketStatus?.formattedUsedAt}</span>
        </Divided>
      </TableCell>
      {/* The width is what the others leave; a long name must not push it. */}
      <TableCell sx={{ maxWidth: 0 }}>
        <Divided>
          {user && (
            <TextLink href={generatePath(routerPages.UserProfile, { userId: user.id })} color="text.primary" sx={ownerLink}>
              <Avatar src={user.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
              <Typography variant="body2" component="span" noWrap>
                {user.displayName}
              </Typography>
            </TextLink>
          )}
        </Divided>
      </TableCell>
    </TableRow>
  );
}

const Divided = ({ children }: { children: ReactNode }) => (
  <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
    <Divider orientation="vertical" sx={{ height: 16 }} />
    {children}
  </Stack>
);

const ownerLink = { display: 'flex', alignItems: 'center', gap: 2, minWidth: 0 } as const;
