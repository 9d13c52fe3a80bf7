/*
 * Checks the labels a mission gets around its start and end, and which lists a new mission enters.
 */
import { list, nodes, now, record, root, showing, testFields, testMerges } from './testing';

// A mission that ends exactly now is still new, and one millisecond later it has expired. In label
// an accomplished mission stays clear after its end, while artistLabel ignores isAccomplished.
testFields([
  ['Mission', 'label', { expiredAt: null }, 'new'],
  ['Mission', 'label', { expiredAt: now }, 'new'],
  ['Mission', 'label', { expiredAt: now - 1 }, 'expired'],
  ['Mission', 'label', { expiredAt: now - 1, isAccomplished: true }, 'clear'],
  ['Mission', 'artistLabel', { startedAt: null, expiredAt: null }, 'clear'],
  ['Mission', 'artistLabel', { startedAt: now + 1, expiredAt: now + 2 }, 'new'],
  ['Mission', 'artistLabel', { startedAt: now - 1, expiredAt: now + 1, isAccomplished: true }, 'clear'],
  ['Mission', 'artistLabel', { startedAt: now - 2, expiredAt: now - 1, isAccomplished: true }, 'expired'],
]);

// The descending list takes the new mission at its front; the ascending one stays as it was.
testMerges({
  'a new mission leads the list that begins with the newest': {
    start: {
      ...root({
        'artistMissions:{"orderBy":"desc"}': list('Mission:a'),
        'artistMissions:{"orderBy":"asc"}': list('Mission:a'),
      }),
      ...record('Mission:a'),
    },
    mutation: 'createMission(inputs: {}) { id }',
    answer: { __typename: 'Mission', id: 'new' },
    query: `{ newest: artistMissions(orderBy: desc) ${nodes} oldest: artistMissions(orderBy: asc) ${nodes} }`,
    shows: { newest: showing('new', 'a'), oldest: showing('a') },
  },
});
