import { day, now } from './clock.ts';
import { appliedDeliveries } from './deliveries.ts';
import { holdingNotes, isExpired, isSetInProfile, type Serial, serials } from './items.ts';
import { issuedToken } from './nftTokens.ts';
import { takeSerial } from './obtaining.ts';
import { users } from './people.ts';
import { changePoints } from './points.ts';
import { newId, type Row, table, transaction } from './store.ts';

export type TradeStatus = 'in_progress' | 'broken_off' | 'dropped' | 'agreed' | 'completed' | 'error';
/** The status of the same trade for the fan who was asked. */
export type CandidateStatus = 'in_progress' | 'rejected' | 'accepted' | 'expired' | 'dropped';

/** A fan and the copy that they give away. Its number is kept: the copy moves on, and vanishes with its owner's account. */
export interface TradeSide {
  userId: string;
  itemId: string;
  serialId: string;
  serialNumber: number;
}

export interface Trade extends Row {
  /** From the fan who asked. */
  offered: TradeSide;
  /** From the fan who was asked. */
  wanted: TradeSide;
  status: TradeStatus;
  candidateStatus: CandidateStatus;
  /** The points that the request cost. */
  cost: number;
  createdAt: number;
  expiredAt: number;
}

/** One record, "trade": what a request costs, in points. */
interface TradeSetting extends Row {
  requestCost: number;
}

export const trades = table<Trade>('TradeNegotiation');
export const tradeSettings = table<TradeSetting>('TradeSetting');

export const tradeTerm = 7 * day;
export const tradeCost = () => tradeSettings.get('trade')?.requestCost ?? 0;

export const isOpen = ({ status }: Trade) => status === 'in_progress';

/** Whether a fan's item isn't for trade: it is protected, or set in the profile. */
export const isKeptFromTrades = (userId: string, itemId: string) =>
  Boolean(holdingNotes.get(`${userId}:${itemId}`)?.isUserProtected) || isSetInProfile(userId, itemId);

/**
 * A copy that stays with its owner: an issued one has its token in their wallet, the parcel of requested goods comes to them, and
 * a used or expired ticket lets nobody else in.
 */
export const isBound = (serial: Serial) =>
  !!issuedToken(serial.id) || !!appliedDeliveries.get(serial.id) || serial.usedAt !== null || isExpired(serial);

/** Whether a copy is free for a trade. */
export const isTradable = (serial: Serial) =>
  serial.ownerId !== null && !serial.isProtected && !isBound(serial) && !isKeptFromTrades(serial.ownerId, serial.itemId);

const stillOwns = ({ userId, serialId }: TradeSide) => serials.get(serialId)?.ownerId === userId;

/** Opens a trade. The caller has checked both copies and the balance. */
export function openTrade(offered: TradeSide, wanted: TradeSide): Trade {
  const cost = tradeCost();
  if (cost) changePoints(offered.userId, -cost, 'consume:trade', 'トレードの申請');
  // The wanted one stays free, or any stranger could block a fan's best item for a week.
  serials.patch(offered.serialId, { isProtected: true });
  return trades.put({
    id: newId(),
    offered,
    wanted,
    status: 'in_progress',
    candidateStatus: 'in_progress',
    cost,
    createdAt: now(),
    expiredAt: now() + tradeTerm,
  });
}

/** Ends a trade without an exchange: the offered copy is free again, and the points come back. */
export function endTrade({ id, offered, cost }: Trade, status: TradeStatus, candidateStatus: CandidateStatus): Trade {
  if (stillOwns(offered)) serials.patch(offered.serialId, { isProtected: false });
  if (cost && users.get(offered.userId)) changePoints(offered.userId, cost, 'get:trade', 'トレードの不成立による返却');
  return trades.patch(id, { status, candidateStatus });
}

/** Exchanges both copies. The caller has checked that they are free. */
export function completeTrade({ id, offered, wanted }: Trade): Trade {
  serials.patch(offered.serialId, { isProtected: false });
  takeSerial(offered.userId, wanted.serialId);
  takeSerial(wanted.userId, offered.serialId);
  const agreed = trades.patch(id, { status: 'agreed', candidateStatus: 'accepted' });
  settleTrades();
  return agreed;
}

/** Ends expired trades, and those for a copy that has another owner by now or was deleted with an account. */
export function settleTrades() {
  const open = trades.where(isOpen);
  const late = open.filter(({ expiredAt }) => expiredAt <= now());
  const impossible = open.filter((trade) => !late.includes(trade) && !(stillOwns(trade.offered) && stillOwns(trade.wanted)));
  if (!late.length && !impossible.length) return;
  transaction(() => {
    for (const trade of late) endTrade(trade, 'broken_off', 'expired');
    for (const trade of impossible) endTrade(trade, 'broken_off', 'dropped');
  });
}
