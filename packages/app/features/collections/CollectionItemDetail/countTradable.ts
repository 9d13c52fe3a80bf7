import type { UserTradeBoxFragment } from './CollectionItemDetail.generated';

/** How many copies are free for a trade. Those that can't be traded, such as used tickets, count as protected, too. */
export const countTradable = ({ serials }: Pick<UserTradeBoxFragment, 'serials'>) =>
  serials?.filter(({ isProtected }) => !isProtected).length ?? 0;
