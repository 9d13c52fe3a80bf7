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

/** What the cards draw of a trade, whether it has been filed or is still being put together. */
export interface Trade {
  status?: TradeNegotiationStatus | null;
  formattedCreatedAt?: string | null;
  request?: { requestedByUser?: TradeUser | null; providableItems?: readonly TradedSerial[] | null } | null;
  candidates?: readonly { user?: TradeUser | null; candidateItems?: readonly TradedSerial[] | null }[] | null;
}

/** Who gives what. */
export interface TradeSide {
  /** Null when the account is gone. */
  user?: TradeUser | null;
  item?: TradeItem | null;
  serialNumber?: string | null;
}

/** A trade is one serial for one: first the requester with what is offered, then the candidate with what is wanted. */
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
