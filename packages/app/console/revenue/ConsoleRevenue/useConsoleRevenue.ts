/*
 * Gathers what the revenue screen shows and does. One query brings the artist, the sales report
 * and the first transactions, and the paged list continues from there. An export asks the server
 * for the URL of the year's file and hands it to `downloadCsv`. Applying for a transfer names the
 * main query as the one affected.
 */
import { useQueryParam } from '~/core/router/useQueryParam';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePagedList } from '~/core/widgets/usePagedList';
import { useLazyQuery } from '~/data/client/useLazyQuery';
import { useMutation } from '~/data/client/useMutation';
import { useQuery } from '~/data/client/useQuery';
import { useTranslator } from '~/locales/useTranslator';
import {
  ConsoleRevenueDocument,
  ExportRevenueTransactionsDocument,
  OpenPayoutDocument,
  TransactionsDocument,
} from './ConsoleRevenue.generated';
import { exportYears } from './exportYears';
import { useCsvDownload } from './useCsvDownload';

/**
 * Both the values of the `tab` parameter and the translation keys of the labels, so renaming one
 * changes the URL too.
 */
export const revenueTabs = ['salesManagement', 'revenueHistory'] as const;

export function useConsoleRevenue() {
  const { t } = useTranslator('consoleRevenue');
  const [tab, onChangeTab] = useQueryParam('tab', revenueTabs);
  const answer = useQuery(ConsoleRevenueDocument);
  const { data } = answer;
  // The first answer has brought the first page of this list into the cache, so only further pages are fetched. `fetchNew` sends
  // no second request: Apollo joins it with the one above, for which further pages have to wait.
  const { page, list } = usePagedList(TransactionsDocument, ({ transactions }) => transactions, {
    skip: !data,
    fetchNew: { query: ConsoleRevenueDocument },
    pageVariable: 'pageInputDate',
  });
  // Every export asks the server anew; a second one for the same year doesn't reuse an earlier
  // URL.
  const [exportTransactions] = useLazyQuery(ExportRevenueTransactionsDocument, { fetchPolicy: 'no-cache' });
  const downloadCsv = useCsvDownload();
  const [openPayout] = useMutation(OpenPayoutDocument);

  async function onExportCSV(year: number) {
    const answer = await exportTransactions({ variables: { year } });
    const url = answer.data?.exportRevenueTransactions?.csvUrl;
    // `CsvExportButton` passes this error to `showError`, hence the translated text.
    if (!url) throw new Error(t('fileNotFound', { year }));
    await downloadCsv(url);
  }

  // `loading` means that no data is there yet, not that a request is running. The balance is read
  // from the first transaction, so an artist without transactions has none.
  return {
    state: {
      tab,
      failure: getLoadFailure(answer, data),
      loading: !data,
      artist: data?.artist,
      salesReport: data?.salesReport,
      balance: data?.transactions?.edges[0]?.node,
      yearOfRevenues: exportYears(data?.artist?.createdAt),
      histories: page?.edges.map(({ node }) => node),
      list,
    },
    actions: { onChangeTab, onApply: () => openPayout({ affectedQuery: { query: ConsoleRevenueDocument } }), onExportCSV },
  };
}
