import { isHex } from 'viem';
import type { Call } from '../http/call.ts';
import { escapeHtml, htmlPage } from '../http/html.ts';
import { readSession } from '../identity/tokens.ts';
import { day, now } from '../world/clock.ts';
import { newId } from '../world/store.ts';
import { inAppWallet, inAppWalletSessions } from '../world/wallets.ts';
import { answerRpc } from './chainService.ts';

/** Stands in for the SDK of the in-app wallet. Runs in the page. */
function createWalletService(takeAnswer: () => string | null) {
  interface RpcRequest {
    method: string;
    params?: unknown[];
  }
  /** The real SDK's key in localStorage. */
  const storageKey = 'openlogin_store';
  const listeners: (() => void)[] = [];
  let session: { userId: string; ethereum: { request: (rpcRequest: RpcRequest) => Promise<unknown> } } | null = null;

  async function post(path: string, body: object) {
    const response = await fetch(`/wallet-service/${path}`, { method: 'POST', body: JSON.stringify(body) });
    const { error, result } = await response.json();
    if (error) throw Object.assign(new Error(error.message), error);
    return result;
  }

  return {
    async init() {
      const answer = new URLSearchParams(takeAnswer()?.slice(1)).get('b64Params');
      const opened: string | undefined = answer ? JSON.parse(atob(answer)).sessionId : undefined;
      if (opened) localStorage.setItem(storageKey, opened);
      const sessionId = localStorage.getItem(storageKey);
      const userId: string | null = sessionId ? await post('session', { sessionId }) : null;
      if (!userId) return localStorage.removeItem(storageKey);
      session = { userId, ethereum: { request: (rpcRequest) => post('request', { sessionId, ...rpcRequest }) } };
      for (const listener of listeners) listener();
    },
    async connect(login: { idToken: string; redirectUrl: string }) {
      if (session) throw new Error('Failed to connect with wallet. Already connected');
      window.location.assign(await post('login', login));
    },
    async open() {
      if (!session) return;
      const [address] = (await session.ethereum.request({ method: 'eth_accounts' })) as string[];
      window.open(`/wallet-service/home?address=${address}`, '_blank', 'noopener');
    },
    provider: () => session,
    subscribe: (listener: () => void) => void listeners.push(listener),
    async end() {
      session = null;
      localStorage.removeItem(storageKey);
    },
  };
}

const script = `const __name = (value) => value;
export default ${createWalletService.toString()};`;

interface WalletRequest {
  sessionId?: string;
  method?: string;
  params?: unknown[];
}

const sessionOf = ({ sessionId }: WalletRequest) => {
  const session = inAppWalletSessions.get(sessionId);
  return session && session.endsAt > now() ? session : undefined;
};

/** Answers a wallet request: signs with the fan's key, and passes everything else on to the chain. */
async function answerWalletRequest({ method, params = [] }: WalletRequest, userId: string) {
  const wallet = inAppWallet(userId);
  if (method === 'eth_accounts' || method === 'eth_requestAccounts') return { result: [wallet.address] };
  const [text] = params;
  if (method === 'personal_sign' && isHex(text)) return { result: await wallet.signMessage({ message: { raw: text } }) };
  return answerRpc('polygon', { method, params });
}

/** The consent page: creates or opens the fan's wallet, and redirects back to the application. */
function consentPage(userId: string, redirectUrl: string) {
  const { id: sessionId } = inAppWalletSessions.put({ id: newId(), userId, endsAt: now() + day });
  const link = (answer: object, label: string) => {
    const address = new URL(redirectUrl);
    address.hash = new URLSearchParams({ b64Params: btoa(JSON.stringify(answer)) }).toString();
    return `<a class="button" href="${escapeHtml(address.href)}">${label}</a>`;
  };
  return htmlPage(
    'Demo wallet',
    `<h1>Demo wallet</h1>
<p>This page stands in for the wallet service on this machine. It makes a wallet for your account, or opens the one that you have.</p>
${link({ sessionId }, 'Continue')}
${link({ error: 'user cancelled' }, 'Cancel')}`,
    'en',
  );
}

const logins = new Map<string, { userId: string; redirectUrl: string }>();

const calls: Record<string, (input: Record<string, unknown>, call: Call) => Promise<object> | object> = {
  login({ idToken, redirectUrl }, { origin }) {
    const account = readSession(String(idToken))?.account;
    const isOurs = URL.canParse(String(redirectUrl)) && new URL(String(redirectUrl)).origin === origin;
    if (!account || !isOurs) return { error: { code: 401, message: 'The login was refused.' } };
    const id = newId();
    logins.set(id, { userId: account.id, redirectUrl: String(redirectUrl) });
    return { result: `/wallet-service/consent?login=${id}` };
  },
  session: (input) => ({ result: sessionOf(input)?.userId ?? null }),
  request(input) {
    const session = sessionOf(input);
    return session ? answerWalletRequest(input, session.userId) : { error: { code: 4900, message: 'The session has ended.' } };
  },
};

/** Stands in for the service of the in-app wallet: its SDK, its pages, and the calls that the SDK makes. */
export async function walletService(call: Call) {
  const name = call.path.split('/')[2] ?? '';
  if (name === 'code') return call.send(200, 'text/javascript; charset=utf-8', script);
  if (name === 'home') {
    const address = escapeHtml(call.url.searchParams.get('address') ?? '');
    return call.sendHtml(htmlPage('Demo wallet', `<h1>Demo wallet</h1><dl><dt>Address</dt><dd>${address}</dd></dl>`, 'en'));
  }
  if (name === 'consent') {
    const login = logins.get(call.url.searchParams.get('login') ?? '');
    if (!login) return call.sendHtml(htmlPage('Demo wallet', '<h1>This login has ended.</h1>', 'en'), 404);
    return call.sendHtml(consentPage(login.userId, login.redirectUrl));
  }
  const answer = calls[name];
  if (!answer) return call.send(404, 'text/plain', 'Not found');
  return call.sendJson(await answer(await call.json(), call));
}
