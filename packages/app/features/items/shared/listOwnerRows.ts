interface SerialRow {
  formattedSerialNumber?: string | null;
}

const toNumber = ({ formattedSerialNumber }: SerialRow) =>
  Number.parseInt((formattedSerialNumber ?? '').replace('#', ''), 10) || 0;

/** The shown user's own copies by number, then everybody's as they come; no copy stands there twice. */
export function listOwnerRows<Own extends SerialRow & { serialId?: string | null }, Other extends SerialRow>(
  serials: readonly Own[] | null | undefined,
  others: readonly Other[] | null | undefined,
) {
  const own = (serials ?? []).filter(({ serialId }) => serialId).sort((one, other) => toNumber(one) - toNumber(other));
  return { own, others: (others ?? []).filter(isNotAmong(own)) };
}

/** Whether a copy has a row of its own beside these. */
export function isNotAmong(own: readonly SerialRow[] | null | undefined) {
  const numbers = new Set(own?.map(({ formattedSerialNumber }) => formattedSerialNumber));
  return ({ formattedSerialNumber }: SerialRow) => !formattedSerialNumber || !numbers.has(formattedSerialNumber);
}
