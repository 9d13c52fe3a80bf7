/*
 * Shows artists their sales, transactions and yearly file, and opens transfers to their bank
 * account. Each resolver takes the artist from the session through `viewerArtist`, never from an
 * argument, so nobody can ask for another artist's figures. Amounts and payouts are kept by the
 * world's revenue module; here the conditions are checked before it is called.
 */
import { exportYear } from '../outside/revenueFiles.ts';
import type { Artist } from '../world/people.ts';
import { openPayout, payouts, type SaleSource, transactionsOf, transferableAmount, transferFee } from '../world/revenue.ts';
import { type Resolvers, viewerArtist } from './context.ts';
import { localized } from './formRules.ts';
import { type PageInput, page } from './page.ts';
import { notAllowed, Refusal } from './refusal.ts';

/**
 * The keys are also the error codes sent to the client, and `refuse` accepts no others.
 */
const refusals = {
  NOT_REGISTERED: localized(
    '振込申請には、銀行口座とビジネス情報の登録が必要です。',
    'Please register a bank account and your business information first.',
  ),
  PAYOUT_OPEN: localized(
    '現在の振込申請が完了してから、もう一度お申し込みください。',
    'Please apply again once the current transfer is complete.',
  ),
  NOTHING_TO_TRANSFER: localized('振込可能な金額がありません。', 'There is nothing to transfer yet.'),
};

const refuse = (errorCode: keyof typeof refusals) => new Refusal(refusals[errorCode], { errorCode });

/** The sum of deposits from one source, or from all. */
function salesOf({ id }: Artist, from?: SaleSource) {
  // Transactions without a source, such as payouts, are no sales and stay out even when no source
  // is asked for.
  const deposits = transactionsOf(id).filter(({ source }) => source && (!from || source === from));
  return { totalSales: deposits.reduce((total, { amount }) => total + amount, 0) };
}

/** An artist's revenue, and its payout to their bank account. */
export const revenueResolvers: Resolvers = {
  Query: {
    salesReport(_: unknown, _input: unknown, context) {
      const artist = viewerArtist(context);
      const [store, subscription, tip] = (['store', 'subscription', 'tip'] as const).map((source) => salesOf(artist, source));
      return { ...salesOf(artist), store, subscription, tip };
    },
    transactions: (_: unknown, { pageInput }: { pageInput?: PageInput }, context) =>
      page(transactionsOf(viewerArtist(context).id), pageInput, { by: ({ id }) => id }),
    exportRevenueTransactions(_: unknown, { year }: { year: number }, context) {
      const path = exportYear(viewerArtist(context).id, year);
      // The path comes without a host. If there is no file, the empty value is passed on alone,
      // not joined to the origin.
      return { csvUrl: path && context.origin + path };
    },
  },

  Mutation: {
    openPayout(_: unknown, _input: unknown, context) {
      // An artist record without payment type or status counts as `connect` and `active`.
      const { id, paymentType = 'connect', status = 'active', bank, business } = viewerArtist(context);
      if (paymentType !== 'connect' || status !== 'active') throw notAllowed();
      if (!bank || !business) throw refuse('NOT_REGISTERED');
      if (payouts.find((payout) => payout.artistId === id && payout.status === 'open')) throw refuse('PAYOUT_OPEN');
      // An amount equal to the fee is refused as well, since nothing would be left: with a fee of
      // 500, 500 fails and 501 passes.
      if (transferableAmount(id) <= transferFee) throw refuse('NOTHING_TO_TRANSFER');
      return openPayout(id);
    },
  },
};
