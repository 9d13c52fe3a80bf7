interface SerialRow {
  formattedSerialNumber?: string | null;
}

const toNumber = ({ formattedSerialNumber }: SerialRow) =>
  Number.parseInt((formattedSerialNumber ?? '').replace('#', ''), 10) || 0;

/** The rows of an owner table: the shown user's copies by number, then all others in the server's order, none of them twice. */
export function listOwnerRows<Own extends SerialRow & { serialId?: string | null }, Other extends SerialRow>(
  serials: readonly Own[] | null | undefined,
  others: readonly Other[] | null | undefined,
) {
  const own = (serials ?? []).filter(({ serialId }) => serialId).sort((one, other) => toNumber(one) - toNumber(other));
  return { own, others: (others ?? []).filter(isNotAmong(own)) };
}

/** Returns a filter that leaves out copies with the same numbers as these. */
function isNotAmong(own: readonly SerialRow[] | null | undefined) {
  const numbers = new Set(own?.map(({ formattedSerialNumber }) => formattedSerialNumber));
  return ({ formattedSerialNumber }: SerialRow) => !formattedSerialNumber || !numbers.has(formattedSerialNumber);
}
