/*
 * Checks that a picture without a small size shows its original.
 */
import { testFields } from './testing';

testFields([['Avatar', 'smallUri', { uri: 'a', smallUri: null }, 'a']]);
