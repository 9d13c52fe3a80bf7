/*
 * Checks that 25 hours are shown as one hour.
 */
import { hour, now, testFields } from './testing';

testFields([['LiveStream', 'liveStreamDuration', { startedAt: now, endedAt: now + 25 * hour }, '01:00:00']]);
