let isDeleted = false;

/** Call it after an account was deleted, before signing out: going back to the pages of the deletion then asks for no login. */
export const noteAccountDeleted = () => {
  isDeleted = true;
};

export const wasAccountDeleted = () => isDeleted;
