import { isTransportFailure } from '~/data/client/OperationError';
import type { UserItemSerialDetailFragment } from '~/data/documents/fragments/UserItemSerialDetail.generated';

interface FailedUse {
  serialId: string;
  error: unknown;
}

/**
 * Looks up in the holding, as it was read afterwards, what became of the uses that failed. What is used by now mustn't be asked for
 * again. It was used by this try only if the answer got lost: after a refusal, somebody else has gone in with it.
 */
export function judgeFailedUses<Use extends FailedUse>(failed: readonly Use[], serials: readonly UserItemSerialDetailFragment[]) {
  const used = new Set(serials.flatMap(({ id, serial }) => (serial?.ticketStatus?.isUsed ? [id] : [])));
  const refused = failed.filter(({ error }) => !isTransportFailure(error));
  const unused = failed.filter(({ serialId }) => !used.has(serialId));
  return { unused, error: [...refused, ...unused].at(0)?.error };
}
