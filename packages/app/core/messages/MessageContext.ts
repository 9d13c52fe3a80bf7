import { createContext, type ReactNode } from 'react';

export type Severity = 'success' | 'info' | 'warning' | 'error';

export interface MessageApi {
  /** Says what went wrong in the user's language; `values` fill the text's placeholders. Returns the message's id. */
  showError: (error: unknown, values?: Record<string, unknown>) => number;
  showMessage: (text: string, severity?: Severity, action?: ReactNode) => number;
  /** Removes a message that is no longer true, whether it is shown or still waiting. */
  dismiss: (id: number) => void;
}

export const MessageContext = createContext({} as MessageApi);
