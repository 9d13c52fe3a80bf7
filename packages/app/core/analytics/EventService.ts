/** What the analytics services have in common: in browsers the SDK, in the phones' shells a plug-in. */
export interface EventService {
  logEvent: (name: string, parameters: Record<string, unknown>) => void;
  setUserId: (id: string) => void;
  setUserProperty: (name: string, value: unknown) => void;
}
