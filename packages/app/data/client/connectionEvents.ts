/** Fires "reconnected" when the WebSocket for subscriptions is back. The server doesn't resend the events missed meanwhile. */
export const connectionEvents = new EventTarget();
