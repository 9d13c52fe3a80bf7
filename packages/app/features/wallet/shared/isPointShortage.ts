import { OperationError } from '~/data/client/OperationError';

/** The server refused because the points don't suffice; it says so by a code and by these words. */
export const isPointShortage = (error: unknown) =>
  error instanceof OperationError &&
  (error.errorCode === 'INSUFFICIENT_PREPAID_POINT_BALANCE' || error.message === 'Insufficient Prepaid Point balance.');
