/*
 * Checks that a missing part of a total counts as zero.
 */
import { testFields } from './testing';

testFields([['Transaction', 'formattedTotalBalance', { balance: 1000, balanceInPayout: null }, '1,000']]);
