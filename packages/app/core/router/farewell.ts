let isSaid = false;

/** Call it before an account that was deleted is signed out: the way back to its deletion no longer asks for a login. */
export const sayFarewell = () => {
  isSaid = true;
};

export const hasSaidFarewell = () => isSaid;
