/** Names one try of a mutation: the server does nothing twice that comes with the same id. */
export const createRequestId = () => [...crypto.getRandomValues(new Uint32Array(4))].map((part) => part.toString(36)).join('-');
