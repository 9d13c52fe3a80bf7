/*
 * Formats the amounts and dates of businesses, sales reports and transactions. A transaction's
 * total is its balance plus the balance in payout, given both as text and as a plain number for
 * calculations.
 */
import type { CacheRules } from '../CacheRules';
import { amount, date, sumOf } from '../localFields';

/** What an artist earns, and who gets it. */
export const revenue: CacheRules = {
  fields: {
    Business: { formattedBirthday: date('birthday') },
    SalesReport: { formattedBalance: amount('balance'), formattedTotalSales: amount('totalSales') },
    totalSalesReportDetail: { formattedTotalSales: amount('totalSales') },
    Transaction: {
      formattedCreatedAt: date('createdAt'),
      formattedAmount: amount('amount'),
      formattedBalance: amount('balance'),
      formattedBalanceInPayout: amount('balanceInPayout'),
      formattedTotalBalance: amount('balance', 'balanceInPayout'),
      formattedTotalBalanceNumber: (source) => sumOf(source, ['balance', 'balanceInPayout']),
    },
  },
};
