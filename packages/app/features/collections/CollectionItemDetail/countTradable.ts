import type { UserTradeBoxFragment } from './CollectionItemDetail.generated';

/** How many copies are free for a trade. Those in another trade, issued as NFTs or used count as protected, too. */
export const countTradable = ({ serials }: Pick<UserTradeBoxFragment, 'serials'>) =>
  serials?.filter(({ isProtected }) => !isProtected).length ?? 0;
