import { createContext, useContext } from 'react';

/** As long as `onClose` is given, Back closes what is open. */
export type UseBackCloses = (onClose: (() => void) | undefined) => void;

/** The application's own hook, which knows the history. */
export const BackCloses = createContext<UseBackCloses>(() => {});

export const useBackCloses: UseBackCloses = (onClose) => useContext(BackCloses)(onClose);
