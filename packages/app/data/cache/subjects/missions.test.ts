/*
 * Checks the label's limits: an end exactly now is still `new`, and accomplishment outranks
 * expiry.
 */
import { now, testFields } from './testing';

testFields([
  ['Mission', 'label', { expiredAt: null }, 'new'],
  ['Mission', 'label', { expiredAt: now }, 'new'],
  ['Mission', 'label', { expiredAt: now - 1 }, 'expired'],
  ['Mission', 'label', { expiredAt: now - 1, isAccomplished: true }, 'clear'],
]);
