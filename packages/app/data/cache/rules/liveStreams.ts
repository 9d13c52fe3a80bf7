/*
 * Gives live streams their formatted totals, their duration and whether the viewer may watch,
 * worked out from fields in the cache. After a new comment, the points of its tip go off the
 * balance through deductPoints, which does nothing when there is no tip.
 */
import { getCacheAccount } from '../../client/account';
import { DateUtil } from '../../dates/DateUtil';
import type { CacheRules } from '../CacheRules';
import type { Change } from '../Change';
import { amount, type CacheRecord } from '../localFields';
import { deductPoints } from './money';

export const liveStreams: CacheRules = {
  fields: {
    LiveStream: {
      formattedLikeCount: amount('likeCount'),
      formattedCommentCount: amount('commentCount'),
      formattedSubscriberCount: amount('subscriberCount'),
      formattedTipTotal: amount('tipTotal'),
      // There are three ways in: the stream is not premium, the artist has a patron record for the
      // viewer, or the viewer's account id is the artist's own.
      isAccessible: ({ get }) => {
        const artist = get<CacheRecord>('artist');
        return !get('isPremium') || !!get('patron', artist) || (!!artist && getCacheAccount() === get('id', artist));
      },
      liveStreamDuration: ({ get }) => {
        // A stream without a start or an end has no duration and gives null.
        const [start, end] = [get<number>('startedAt'), get<number>('endedAt')];
        // Written as a time of day, so whole days are left out: 25 hours are "01:00:00".
        return start && end ? new Date(DateUtil.durationDate(start, end)).toISOString().slice(11, 19) : null;
      },
    },
  },
  merges: {
    createLiveStreamComment: (change: Change<{ inputs?: { tip?: { points?: number | null } | null } }>) =>
      deductPoints(change, change.args.inputs?.tip?.points),
  },
};
