import { md5 } from 'js-md5';

/** A new id for each purchase that is reported to analytics. */
export const createPurchaseTransactionId = (prefix = '') => md5(`${prefix}:${Math.floor(Date.now() / 1000)}:${Math.random()}`);
