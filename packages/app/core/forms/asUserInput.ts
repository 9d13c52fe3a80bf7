/** Options for `setValue`: a value set by a button or a picker is validated like one that was typed. */
export const asUserInput = { shouldDirty: true, shouldValidate: true } as const;
