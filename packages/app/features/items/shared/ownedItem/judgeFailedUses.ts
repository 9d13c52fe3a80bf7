import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

interface FailedUse {
  serialId: string;
  error: unknown;
}

/** A phone's clock and the server's may differ by this much. */
const tolerance = 60_000;

/**
 * Looks up in the holding, as it was read afterwards, what became of the uses that seemed to fail.
 * When the answer is lost, the ticket is used all the same; the browser may even send the request again by itself,
 * and then all we hear is that the ticket has been used. So whatever is used by now must not be asked for again.
 */
export function judgeFailedUses(
  failed: readonly FailedUse[],
  serials: readonly UserItemSerialDetailFragment[],
  startedAt: number,
) {
  const statuses = new Map(serials.map(({ id, serial }) => [id, serial?.ticketStatus]));
  const unused = failed.filter(({ serialId }) => !statuses.get(serialId)?.isUsed);
  // Used before this try: somebody went in with it already.
  const usedElsewhere = failed.filter(({ serialId }) => (statuses.get(serialId)?.usedAt ?? Infinity) < startedAt - tolerance);
  return { left: unused.length, error: [...unused, ...usedElsewhere].at(0)?.error };
}
