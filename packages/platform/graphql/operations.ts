import { now } from '../world/clock.ts';

/** An entry in the log of API operations, which tests read through test control. */
interface OperationRecord {
  at: number;
  operation: string;
  variables: unknown;
  userId: string | null;
  /** "dropped" when the client got no answer, whether or not the operation was processed. */
  outcome: 'waiting' | 'ok' | 'error' | 'dropped';
}

const maxRecords = 5000;
const secret = /password|token|secret|^(invitation)?code$|mnemonic|privateKey|accountNumber/i;

let records: OperationRecord[] = [];

function redact(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(redact);
  if (value === null || typeof value !== 'object') return value;
  return Object.fromEntries(
    Object.entries(value).map(([name, inner]) => [name, secret.test(name) && inner ? '•••' : redact(inner)]),
  );
}

export function recordOperation(operation: string, variables: unknown, userId: string | null) {
  const record: OperationRecord = { at: now(), operation, variables: redact(variables ?? {}), userId, outcome: 'waiting' };
  records.push(record);
  if (records.length > maxRecords) records = records.slice(-maxRecords);
  return record;
}

export const recordedOperations = () => records;

export function clearOperations() {
  records = [];
}
