/** Tells by "reconnected" that the line for live events has come back. Nobody sends the events of the time between again. */
export const connectionEvents = new EventTarget();
