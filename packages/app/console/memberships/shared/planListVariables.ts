/** The plans with as many members as their cards show. */
export const planListVariables = (artistId = '') => ({ artistId, pageInput: { limit: 3 } });
