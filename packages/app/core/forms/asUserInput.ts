/** For `setValue`: what a button or a picker sets is checked like what was typed. */
export const asUserInput = { shouldDirty: true, shouldValidate: true } as const;
