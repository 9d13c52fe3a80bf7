import type { UserTradeBoxFragment } from './CollectionItemDetail.generated';

/** Copies that the fan hasn't protected or promised to somebody. */
export const countTradable = ({ serials }: Pick<UserTradeBoxFragment, 'serials'>) =>
  serials?.filter(({ isProtected }) => !isProtected).length ?? 0;
