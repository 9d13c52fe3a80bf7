/*
 * Shows the transactions as a table that grows page by page. `list` drives the paging in
 * `InfiniteTableBody`, and `histories` holds the rows loaded so far. Depending on these two, the
 * user sees skeleton rows, a sentence about the empty history, or the transactions.
 */
import Skeleton from '@mui/material/Skeleton';
import Table from '@mui/material/Table';
import TableCell from '@mui/material/TableCell';
import TableHead from '@mui/material/TableHead';
import TableRow from '@mui/material/TableRow';
import Typography from '@mui/material/Typography';
import { Fragment } from 'react';
import { InfiniteTableBody } from '~/core/widgets/InfiniteTableBody';
import type { PagedList } from '~/core/widgets/usePagedList';
import { useTranslator } from '~/locales/useTranslator';
import { TransactionTypeChip } from './TransactionTypeChip';
import type { useConsoleRevenue } from './useConsoleRevenue';

interface RevenueHistoryTableProps {
  list: PagedList;
  /**
   * Undefined until the first page is there, which isn't the same as an empty array: undefined
   * brings the skeletons, an empty array can bring the sentence.
   */
  histories: ReturnType<typeof useConsoleRevenue>['state']['histories'];
}

/**
 * Serves as translation keys, React keys and the column count at once. The order has to match the
 * cells of the rows below, and `inOneLine` aligns everything from the third column on to the
 * right, so the two amounts belong at the end.
 */
const columns = ['dateAndTime', 'contents', 'amountOfMoney', 'balance'] as const;

/** Every amount that has come in or gone out. */
export function RevenueHistoryTable({ list, histories }: RevenueHistoryTableProps) {
  const { t } = useTranslator('consoleRevenue');
  // An empty array alone doesn't prove an empty history. As long as there is a next page, the
  // table stays and can go on loading.
  if (histories && !histories.length && !list.hasNextPage)
    return (
      <Typography variant="body2" sx={{ py: 10, textAlign: 'center', color: 'text.secondary' }}>
        {t('noRevenueHistory')}
      </Typography>
    );
  // Keys by index suit these rows because they hold no state of their own; a row with an input or
  // a menu would need a key from its transaction.
  return (
    <Table size="small" aria-label={t('revenueHistory')} sx={inOneLine}>
      <TableHead>
        <TableRow>
          {columns.map((column) => (
            <TableCell key={column}>{t(column)}</TableCell>
          ))}
        </TableRow>
      </TableHead>
      <InfiniteTableBody
        {...list}
        loading={!histories}
        colSpan={columns.length}
        component={Fragment}
        nodes={histories?.map((transaction, index) => (
          <TableRow key={index}>
            <TableCell>{transaction.formattedCreatedAt}</TableCell>
            <TableCell>
              <TransactionTypeChip type={transaction.type} />
            </TableCell>
            <TableCell>{`¥${transaction.formattedAmount}`}</TableCell>
            <TableCell>{`¥${transaction.formattedBalance}`}</TableCell>
          </TableRow>
        ))}
        loadingComponent={Array.from({ length: 7 }, (_, index) => (
          <TableRow key={index}>
            {columns.map((column) => (
              <TableCell key={column}>
                <Skeleton />
              </TableCell>
            ))}
          </TableRow>
        ))}
      />
    </Table>
  );
}

/** Small enough for amounts in the millions to fit side by side on the smallest phone. */
const inOneLine = {
  '& th, & td': { px: 0.5, py: 3, fontSize: 12, whiteSpace: 'nowrap' },
  '& :is(th, td):first-of-type': { pl: 5 },
  '& :is(th, td):last-of-type': { pr: 5 },
  '& :is(th, td):nth-of-type(n + 3)': { textAlign: 'right' },
} as const;
