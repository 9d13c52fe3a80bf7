/** For `setValue`: what a button, a picker or a slot sets counts as much as what is typed. */
export const asTyped = { shouldDirty: true, shouldValidate: true } as const;
