/** The wizard's steps, in the order of its panels. */
export const TradeRequestStep = { wantedSerial: 0, ownItem: 1, ownItemDetail: 2, ownSerial: 3, confirm: 4 } as const;
export type TradeRequestStep = (typeof TradeRequestStep)[keyof typeof TradeRequestStep];

/** One copy of an item. */
export interface TradeSerial {
  serialId: string | null;
  formattedSerialNumber: string | null;
  /** Not to be traded: promised to somebody, or in use. */
  isProtected: boolean | null;
}

/** What a fan has chosen so far. */
export interface TradeRequest {
  /** The steps that the fan has seen, the current one last. Back retraces them. */
  trail: readonly TradeRequestStep[];
  wantedSerial?: TradeSerial;
  ownItemId?: string;
  ownSerial?: TradeSerial;
}

export type TradeRequestEvent =
  | { type: 'chooseSerial'; serial: TradeSerial }
  | { type: 'chooseItem'; itemId: string }
  /** The fan offers this item. If they have several copies, the next step asks which, even if all others are promised. */
  | { type: 'acceptItem'; serials: readonly TradeSerial[] | null }
  | { type: 'goBack' };

const { wantedSerial, ownItem, ownItemDetail, ownSerial, confirm } = TradeRequestStep;

const listFreeSerials = <Serial extends TradeSerial>(serials: readonly Serial[] | null | undefined) =>
  serials?.filter(({ isProtected }) => !isProtected) ?? [];

interface Holding {
  serials: readonly TradeSerial[] | null;
  isUserProtected: boolean | null;
  isSystemProtected: boolean | null;
}

/** The copies that can be requested: none of an item that is protected as a whole. */
export const listWantedSerials = ({ serials, isUserProtected, isSystemProtected }: Holding) =>
  isUserProtected || isSystemProtected ? [] : listFreeSerials(serials);

/** The free copy, if there is only one: the fan then needn't choose. */
function findOnlySerial(serials: readonly TradeSerial[] | null) {
  const [serial, ...more] = listFreeSerials(serials);
  return more.length ? undefined : serial;
}

export function beginTradeRequest(serials: readonly TradeSerial[] | null): TradeRequest {
  const only = findOnlySerial(serials);
  return only ? { trail: [ownItem], wantedSerial: only } : { trail: [wantedSerial] };
}

export const stepOf = ({ trail }: TradeRequest) => trail.at(-1) ?? wantedSerial;

/** The wizard's reducer. Ignores an event of another step than the current one: it comes from the second of two quick taps. */
export function tradeRequestReducer(request: TradeRequest, event: TradeRequestEvent): TradeRequest {
  const { trail } = request;
  const step = stepOf(request);
  const goTo = (next: TradeRequestStep, chosen: Partial<TradeRequest>) => ({ ...request, ...chosen, trail: [...trail, next] });

  if (event.type === 'goBack') return trail.length > 1 ? { ...request, trail: trail.slice(0, -1) } : request;
  if (event.type === 'chooseSerial') {
    if (step === wantedSerial) return goTo(ownItem, { wantedSerial: event.serial });
    if (step === ownSerial) return goTo(confirm, { ownSerial: event.serial });
  }
  if (event.type === 'chooseItem' && step === ownItem) return goTo(ownItemDetail, { ownItemId: event.itemId });
  if (event.type === 'acceptItem' && step === ownItemDetail) {
    const only = event.serials?.length === 1 ? findOnlySerial(event.serials) : undefined;
    return goTo(only ? confirm : ownSerial, { ownSerial: only });
  }
  return request;
}
