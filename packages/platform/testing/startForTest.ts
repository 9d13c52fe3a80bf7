import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

interface ApiError extends Error {
  extensions?: { userMessage?: string; errorCode?: string; exception?: { details: { path: string[]; type: string }[] } };
}

/** Starts a local platform with the demo data, for the tests of one file. */
export async function startForTest() {
  const state = mkdtempSync(join(tmpdir(), 'platform-'));
  process.env.PLATFORM_STATE = state;
  const { startPlatform } = await import('../main.ts');
  const start = () => startPlatform({ port: 0, host: 'localhost', client: (_request, _response, next) => next() });
  let running = await start();

  async function post(path: string, body: object, headers: Record<string, string> = {}) {
    const init = { method: 'POST', headers: { 'Content-Type': 'application/json', ...headers }, body: JSON.stringify(body) };
    return (await fetch(running.url + path, init)).json();
  }

  async function openSession(email: string, password = 'demo-password-1'): Promise<string> {
    if (!email.includes('@')) email = `${email}@example.com`;
    const path = '/identitytoolkit.googleapis.com/v1/accounts:signInWithPassword';
    const { idToken, error } = await post(path, { email, password });
    if (!idToken) throw new Error(error.message);
    return idToken;
  }

  /** Sends a GraphQL request; rejects with the first error of the answer. */
  async function ask(query: string, variables: object = {}, headers: Record<string, string> = {}) {
    const { data, errors } = await post('/graphql', { query, variables }, headers);
    if (errors) throw Object.assign(new Error(errors[0].message) as ApiError, errors[0]);
    return data;
  }

  return {
    state,
    ask,
    get url() {
      return running.url;
    },
    /** Calls test control. */
    control: (call: 'reset' | 'next' | 'release' | 'records' | 'clock', body: object = {}) => post(`/__platform/${call}`, body),
    mail: async () =>
      (await fetch(`${running.url}/__platform/mail`)).json() as Promise<{ to: string; code?: string; link?: string }[]>,
    /** Signs in and returns the ID token, for services other than the API. */
    openSession,
    /** Signs in and returns `ask` for this account. */
    async signIn(email: string, password?: string) {
      const idToken = await openSession(email, password);
      return (query: string, variables?: object) => ask(query, variables, { Authorization: `Bearer ${idToken}` });
    },
    async restart(meanwhile?: () => void) {
      await running.close();
      meanwhile?.();
      running = await start();
    },
    async close() {
      await running.close();
      rmSync(state, { recursive: true, force: true });
    },
  };
}
