import { defaultDataIdFromObject, type Reference, type TypePolicies } from '@apollo/client';

export const identityPolicies: TypePolicies = {
  UserItem: {
    // One item held by two fans has one id.
    keyFields: (object, context) => {
      const id = context.readField<string>('id', object);
      const holder = context.readField<Reference>('user', object);
      const holderId = holder && context.readField<string>('id', holder);
      return id && holderId ? `UserItem:${id}-${holderId}` : defaultDataIdFromObject(object, context);
    },
  },
};
