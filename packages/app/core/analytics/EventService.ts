/** What events end in. */
export interface EventService {
  logEvent: (name: string, parameters: Record<string, unknown>) => void;
  setUserId: (id: string) => void;
  setUserProperty: (name: string, value: unknown) => void;
}
