import { md5 } from 'js-md5';

/** A fresh id for each purchase that analytics hears of. */
export const createPurchaseTransactionId = (prefix = '') => md5(`${prefix}:${Math.floor(Date.now() / 1000)}:${Math.random()}`);
