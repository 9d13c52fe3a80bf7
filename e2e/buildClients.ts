import { buildLocalClient } from '../scripts/client.ts';

/** The default tenant's client; a worker that needs another one builds it when it starts. */
export default async function buildClients() {
  if (!process.env.E2E_URL) await buildLocalClient('velmiranoste');
}
