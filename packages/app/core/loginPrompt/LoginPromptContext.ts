import { createContext } from 'react';

interface LoginPrompt {
  /** Asks the guest to log in. */
  showModal: () => void;
}

export const LoginPromptContext = createContext<LoginPrompt>({ showModal: () => {} });
