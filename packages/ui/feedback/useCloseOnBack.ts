import { createContext, useContext } from 'react';

/** Closes what is open when the user goes back, as long as `onClose` is given. */
type UseCloseOnBack = (onClose: (() => void) | undefined) => void;

/** Provides the application's hook of this kind, since the design system doesn't know the router's history. */
export const CloseOnBack = createContext<UseCloseOnBack>(() => {});

export const useCloseOnBack: UseCloseOnBack = (onClose) => useContext(CloseOnBack)(onClose);
