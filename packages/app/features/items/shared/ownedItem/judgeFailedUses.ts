import { leavesOpen } from '~/data/client/OperationError';
import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

export interface FailedUse {
  serialId: string;
  error: unknown;
}

type Serials = readonly UserItemSerialDetailFragment[];

export const isUsed = (serials: Serials, serialId: string) =>
  serials.some(({ id, serial }) => id === serialId && serial?.ticketStatus?.isUsed);

/**
 * Looks up in the holding, as it was read afterwards, what became of the uses that failed. What is used by now mustn't be asked for
 * again. It was used by this try only if the answer got lost: after a refusal, somebody else has gone in with it.
 */
export function judgeFailedUses<Use extends FailedUse>(failed: readonly Use[], serials: Serials) {
  const refused = failed.filter(({ error }) => !leavesOpen(error));
  const unused = failed.filter(({ serialId }) => !isUsed(serials, serialId));
  return { unused, error: [...refused, ...unused].at(0)?.error };
}
