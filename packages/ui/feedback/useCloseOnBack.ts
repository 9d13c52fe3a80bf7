import { createContext, useContext } from 'react';

/** As long as `onClose` is given, Back closes what is open. */
export type UseCloseOnBack = (onClose: (() => void) | undefined) => void;

/** The application's own hook, which knows the history. */
export const CloseOnBack = createContext<UseCloseOnBack>(() => {});

export const useCloseOnBack: UseCloseOnBack = (onClose) => useContext(CloseOnBack)(onClose);
