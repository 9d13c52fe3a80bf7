import type { TradeNegotiationStatus } from '~/data/types/schema.generated';

interface TradeUser {
  id: string;
  displayName?: string | null;
  avatar?: { smallUri?: string | null } | null;
}

interface TradeItem {
  id?: string;
  title?: string | null;
  description?: string | null;
  issuedArtist?: { id: string } | null;
  issuedNumber?: number | null;
  /** How many the viewer holds. */
  ownedCount?: number | null;
  commentCount?: number | null;
  rarity?: { name?: string | null } | null;
  thumbnail?: { front?: { smallUri?: string | null; mediumUri?: string | null } | null } | null;
}

interface TradedSerial {
  item?: TradeItem | null;
  itemSerial?: { formattedSerialNumber?: string | null } | null;
}

/** The data of a trade that the cards render, also of a request that hasn't been sent yet. */
export interface Trade {
  status?: TradeNegotiationStatus | null;
  formattedCreatedAt?: string | null;
  request?: { requestedByUser?: TradeUser | null; providableItems?: readonly TradedSerial[] | null } | null;
  candidates?: readonly { user?: TradeUser | null; candidateItems?: readonly TradedSerial[] | null }[] | null;
}

/** One party of a trade, and what it gives. */
export interface TradeSide {
  /** Null when the account is gone. */
  user?: TradeUser | null;
  item?: TradeItem | null;
  serialNumber?: string | null;
}

/** The two sides of a trade, one serial each: first the requester with the offer, then the candidate with the wanted one. */
export function sidesOf({ request, candidates }: Trade): [requester: TradeSide, candidate: TradeSide] {
  const [candidate] = candidates ?? [];
  const side = (user: TradeSide['user'], [serial]: readonly TradedSerial[] = []) => ({
    user,
    item: serial?.item,
    serialNumber: serial?.itemSerial?.formattedSerialNumber,
  });
  return [side(request?.requestedByUser, request?.providableItems ?? []), side(candidate?.user, candidate?.candidateItems ?? [])];
}

/** Whether the viewer is one of the two; a guest has no id. */
export const isParty = (trade: Trade, userId: string) => !!userId && sidesOf(trade).some(({ user }) => user?.id === userId);
