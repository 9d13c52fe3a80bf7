/** Common interface of Firebase Analytics in browsers (its SDK) and in the native shells (a Capacitor plug-in). */
export interface EventService {
  logEvent: (name: string, parameters: Record<string, unknown>) => void;
  setUserId: (id: string) => void;
  setUserProperty: (name: string, value: unknown) => void;
}
