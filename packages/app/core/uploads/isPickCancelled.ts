/** Whether a picker was closed without a choice. It rejects then, as after a failure. */
export const isPickCancelled = (error: unknown) => /cancel/i.test((error as Partial<Error>).message ?? '');
