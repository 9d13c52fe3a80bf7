import { OperationError } from '~/data/client/OperationError';

/** Whether the server refused because the points don't suffice. It says so by a code or by this message. */
export const isPointShortage = (error: unknown) =>
  error instanceof OperationError &&
  (error.errorCode === 'INSUFFICIENT_PREPAID_POINT_BALANCE' || error.message === 'Insufficient Prepaid Point balance.');
