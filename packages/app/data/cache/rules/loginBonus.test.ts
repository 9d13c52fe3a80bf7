/*
 * Checks that obtaining a login bonus adds its points to the stored balance.
 */
import { balance, root, testMerges } from './testing';

// Of the two obtained bonuses only the last counts: 10 + 5 gives 15, while adding the 7 as well
// would give 22.
testMerges({
  'a login bonus of points': {
    start: root(balance(10)),
    mutation: 'obtainLoginBonus(inputs: {}) { id loginBonusUser { id obtainedBonuses { type metadata { point } } } }',
    answer: {
      __typename: 'LoginBonus',
      id: 'l',
      loginBonusUser: {
        __typename: 'LoginBonusUser',
        id: 'u',
        obtainedBonuses: [
          { __typename: 'Bonus', type: 'point', metadata: { __typename: 'BonusMetadata', point: 7 } },
          { __typename: 'Bonus', type: 'point', metadata: { __typename: 'BonusMetadata', point: 5 } },
        ],
      },
    },
    query: '{ prepaidPointBalance { balance } }',
    shows: { prepaidPointBalance: { balance: 15 } },
  },
});
