/*
 * Draws copies as a table of three columns: number, date and owner. SerialTable sets up the
 * headings and hands the finished rows, together with the paging props, to InfiniteTableBody;
 * CopyRow draws one copy. The `divided` flag travels down to each row and changes only its looks.
 * Which copies there are, and in what order, is up to the caller.
 */
import Avatar from '@mui/material/Avatar';
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import Table from '@mui/material/Table';
import TableCell from '@mui/material/TableCell';
import TableHead from '@mui/material/TableHead';
import TableRow from '@mui/material/TableRow';
import Typography from '@mui/material/Typography';
import { Icons, SerialNumber, SkeletonText, TextLink } from 'morvel-ui';
import { Fragment, type ReactNode } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { InfiniteTableBody } from '~/core/widgets/InfiniteTableBody';
import type { PagedList } from '~/core/widgets/usePagedList';

export interface Owner {
  id: string;
  displayName?: string | null;
  avatar?: { smallUri?: string | null } | null;
}

/**
 * What a row needs, whatever the source. The id is the row's React key and must be unique in the
 * list.
 */
export interface Copy {
  id: string;
  number?: string | null;
  isNft?: boolean | null;
  /**
   * Shown as it comes, so it has to be formatted already.
   */
  date?: string | null;
  /**
   * Without an owner the cell has no link, but the row stays.
   */
  owner?: Owner | null;
  /** The copy belongs to the fan whom the table is about. */
  isOwn?: boolean;
}

/**
 * The paging props are optional and are not read here, only passed on.
 */
interface SerialTableProps extends Partial<PagedList> {
  copies: readonly Copy[];
  /** For the copies' number, date and owner. The last column takes the width that is left. */
  headings: readonly [string, string, string];
  /** Of the first two columns. */
  widths: readonly [number, number];
  /** Draws lines between the columns, and the NFT sign in its full colours. */
  divided?: boolean;
  'aria-label'?: string;
  'aria-labelledby'?: string;
}

/** The numbered copies of an item, page by page, with their owners. */
export function SerialTable({ copies, headings, widths, divided = false, ...rest }: SerialTableProps) {
  // Splits the names for the table element from the paging props, so that `list` carries nothing
  // but paging to the table body.
  const { 'aria-label': label, 'aria-labelledby': labelledBy, ...list } = rest;
  // The headings double as React keys, so the three must differ, and a line break in one is kept.
  // `widths` has two entries: for the third column the lookup gives undefined, which sets no
  // width. Both colSpan values must follow the number of columns.
  return (
    <Table size="small" aria-label={label} aria-labelledby={labelledBy} sx={{ '& td, & th': { px: 2 } }}>
      <TableHead>
        <TableRow sx={{ whiteSpace: 'pre-line' }}>
          {headings.map((heading, column) => (
            <TableCell key={heading} sx={{ width: widths[column], minWidth: widths[column], boxSizing: 'border-box' }}>
              {heading}
            </TableCell>
          ))}
        </TableRow>
      </TableHead>
      <InfiniteTableBody
        {...list}
        nodes={copies.map((copy) => <CopyRow key={copy.id} copy={copy} divided={divided} />)}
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

/**
 * Own copies get a grey background. The owner's name and avatar form one link to their profile.
 */
function CopyRow({ copy, divided }: { copy: Copy; divided: boolean }) {
  const { routerPages, generatePath } = useRouter();
  const { owner } = copy;
  // Fragment adds no element, so both looks share the same cells below. When divided, the line is
  // drawn even if the date or owner is missing.
  const Content = divided ? Divided : Fragment;
  return (
    <TableRow sx={{ bgcolor: copy.isOwn ? 'grey.50' : undefined }}>
      <TableCell>
        <Stack direction="row" spacing={1} sx={{ alignItems: 'center' }}>
          <SerialNumber label={copy.number} />
          {copy.isNft && <Icons.Nft filledColor={divided} fontSize="small" titleAccess="NFT" />}
        </Stack>
      </TableCell>
      <TableCell>
        <Content>
          <span>{copy.date}</span>
        </Content>
      </TableCell>
      {/* Takes the width that is left; a long name must not widen it. */}
      <TableCell sx={{ maxWidth: 0 }}>
        <Content>
          {owner && (
            <TextLink href={generatePath(routerPages.UserProfile, { userId: owner.id })} color="text.primary" sx={ownerLink}>
              <Avatar src={owner.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
              <Typography variant="body2" component="span" noWrap>
                {owner.displayName}
              </Typography>
            </TextLink>
          )}
        </Content>
      </TableCell>
    </TableRow>
  );
}

/**
 * Puts a short vertical line before a cell's content. The number column has none, so the lines
 * fall between the columns. It can stand below CopyRow because it is first read when a row
 * renders.
 */
const Divided = ({ children }: { children: ReactNode }) => (
  <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
    <Divider orientation="vertical" sx={{ height: 16 }} />
    {children}
  </Stack>
);

/**
 * As a flex container with minWidth 0 the link can become narrower than its text, which together
 * with the cell's maxWidth of 0 cuts a long name short.
 */
const ownerLink = { display: 'flex', alignItems: 'center', gap: 2, minWidth: 0 } as const;
