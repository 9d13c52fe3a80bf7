/*
 * Plays the server and the pages of an in-app wallet. The SDK first stores an encrypted login,
 * which the start page hands to the consent page by its id; consenting creates a session and
 * returns its keys to the application in the redirect. Later calls carry the session's id as a
 * bearer token and get the wallet's address or the encrypted session data. The wallet frame talks
 * to the SDK by `postMessage` and fetches the address with a token that it asks the SDK for.
 */
import { decryptData, encryptData, hexToBytes } from '@toruslabs/metadata-helpers';
import { computeAddress, hexlify, isHexString, randomBytes, SigningKey } from 'ethers';
import type { Call } from '../http/call.ts';
import { escapeHtml, htmlPage } from '../http/html.ts';
import { readSession } from '../identity/tokens.ts';
import settings from '../settings.json' with { type: 'json' };
import { day, now } from '../world/clock.ts';
import { newId } from '../world/store.ts';
import { inAppWalletKey, inAppWalletSessions } from '../world/wallets.ts';

/** What the SDK has stored for its login page, encrypted with a key that only this page gets. By the key's public half. */
const logins = new Map<unknown, string>();

interface Login {
  options: { redirectUrl: string };
  params: { authConnectionId: string; extraLoginOptions: { id_token: string; userIdField: string } };
}

/**
 * The login id is itself a private key of 32 bytes: its public half, without "0x", finds the
 * stored text, and the key then decrypts it. The result is undefined for an unknown id, another
 * connection, a token without an account or a redirect to another origin.
 */
async function readLogin(loginId: string | null, { origin }: Call) {
  const stored = isHexString(loginId, 32) && logins.get(SigningKey.computePublicKey(loginId).slice(2));
  if (!stored) return undefined;
  const { options, params } = await decryptData<Login>(hexToBytes(loginId), stored);
  const { id_token, userIdField } = params.extraLoginOptions;
  // With any other connection or user id, the real service would make another wallet.
  if (params.authConnectionId !== settings.nft.web3auth.verifier || userIdField !== 'sub') return undefined;
  const account = readSession(id_token)?.account;
  const { redirectUrl } = options;
  // The redirect will carry the new session's keys, so it may only lead to the origin that this
  // call came to.
  return account && new URL(redirectUrl).origin === origin ? { userId: account.id, redirectUrl } : undefined;
}

/** The consent page: creates or opens the fan's wallet, and redirects back to the application. */
function consentPage({ userId, redirectUrl }: { userId: string; redirectUrl: string }) {
  // Two separate values: `sessionId` is the key that encrypts the session data, while the record's
  // id serves as the bearer token.
  const sessionId = hexlify(randomBytes(32));
  const { id: token } = inAppWalletSessions.put({ id: newId(), sessionId, userId, endsAt: now() + day });
  const link = (answer: object, label: string) => {
    const address = new URL(redirectUrl);
    // The answer travels as base64 JSON in the fragment, which browsers don't send to a server.
    // URLSearchParams escapes the "+", "/" and "=" that base64 can contain.
    address.hash = new URLSearchParams({ b64Params: btoa(JSON.stringify(answer)) }).toString();
    return `<a class="button" href="${escapeHtml(address.href)}">${label}</a>`;
  };
  return `<p>This page stands in for the wallet service on this machine. It makes a wallet for your account, or opens the one that you have.</p>
${link({ sessionId, accessToken: token, refreshToken: token, idToken: token }, 'Continue')}
${link({ error: 'user cancelled' }, 'Cancel')}`;
}

/** Runs in the frame that shows the wallet, and answers the SDK around it. */
function showWallet() {
  // Only this function's text gets into the page, so it can't use imports or other names of the
  // module. The SDK passes its origin and a nonce in the frame's fragment.
  const query = new URLSearchParams(window.location.hash.slice(1));
  const origin = query.get('origin') ?? '';
  const send = (target: string, data: unknown) => window.parent.postMessage({ target, data }, origin);
  const notify = (method: string, params: object) =>
    send('embed_communication', { name: 'provider', data: { jsonrpc: '2.0', method, params } });

  // Replaced by each login with the function that resolves its wait; `access_token_result` calls
  // it when the SDK delivers the token.
  let onToken: (token: string) => void = () => {};
  const answers: Record<string, (params: never) => unknown> = {
    wallet_get_provider_state: () => ({ accounts: [], chainId: '0x89', isUnlocked: false }),
    get_provider_state: () => ({ isLoggedIn: false }),
    async login_with_session_id([session]: string[]) {
      // The promise comes before the request for the token, so `onToken` is ready when the answer
      // arrives.
      const token = new Promise<string>((resolve) => void (onToken = resolve));
      notify('need_access_token', { requestId: '1' });
      const headers = { Authorization: `Bearer ${await token}` };
      // A relative address: from the frame's page it leads to the 'address' branch of
      // `walletService`, which answers with the wallet's address as plain text.
      const response = await fetch('address', { method: 'POST', headers, body: JSON.stringify({ session }) });
      document.querySelector('dd')?.append(await response.text());
      notify('user_logged_in', {});
      return { success: response.ok };
    },
    access_token_result: ({ accessToken }: { accessToken: string }) => onToken(accessToken),
    logout: () => notify('user_logged_out', {}),
  };
  window.addEventListener('message', async ({ source, data: { target, data } }) => {
    if (source !== window.parent || !target) return;
    // Replies go to the counterpart of the channel that was used: a message for
    // "iframe_communication" is answered on "embed_communication".
    const sender = target.replace('iframe', 'embed');
    if (data === 'SYN') send(sender, 'ACK');
    // The handshake's `data` is a plain string without a `data` property, so it ends at the check
    // for an id, as notifications do.
    const { id, method, params } = data.data ?? {};
    if (!id) return;
    // A method without an entry is answered with true, and so is one whose handler returns
    // nothing, such as `logout`. Either way the SDK's request gets a reply.
    const result = (await answers[method]?.(params as never)) ?? true;
    send(sender, { name: 'provider', data: { jsonrpc: '2.0', id, result } });
  });
  document.querySelector('button')?.addEventListener('click', () => notify('iframe_status', { isFullScreen: false }));
  // Sent last, when the listener is in place, since the SDK may start talking as soon as it gets
  // this.
  window.parent.postMessage({ message: 'setup_complete', nonce: query.get('nonce') }, origin);
}

const pages: Record<string, (call: Call) => Promise<string> | string> = {
  // The server can't see the fragment, so a script passes the login id on as a query parameter. It
  // first turns the URL variant of base64 back into the one that `atob` reads.
  start: () => `<script>
const [, params] = location.hash.split('b64Params=');
location.replace('consent?login=' + JSON.parse(atob(decodeURIComponent(params).replaceAll('-', '+').replaceAll('_', '/'))).loginId);
</script>`,
  async consent(call) {
    const login = await readLogin(call.url.searchParams.get('login'), call);
    return login ? consentPage(login) : '<p>The login was refused.</p>';
  },
  frame: () => `<dl><dt>Address</dt><dd></dd></dl><button>Close</button>
<script>const __name = (value) => value; (${showWallet.toString()})();</script>`,
};

const findSession = (call: Call) => {
  const session = inAppWalletSessions.get(call.header('authorization')?.replace('Bearer ', ''));
  // A session whose end equals the current time has already ended.
  return session && session.endsAt > now() ? session : undefined;
};

/** Stands in for the service of the in-app wallet: its pages, and the calls that its SDK makes. */
export async function walletService(call: Call) {
  const name = call.path.replace('/wallet-service/', '');
  const page = pages[name];
  if (page) return call.sendHtml(htmlPage('Demo wallet', `<h1>Demo wallet</h1>${await page(call)}`, 'en'));
  // Comes before the session check, because the SDK stores the login before any session exists.
  if (name === 'v2/store/set') {
    const { key, data } = await call.json();
    logins.set(key, String(data));
    return call.sendJson({});
  }
  const session = findSession(call);
  if (!session) return call.sendJson({ error: 'The session has ended.' }, 401);
  const { id, sessionId, userId } = session;
  const privKey = inAppWalletKey(userId).slice(2);
  if (name === 'address') return call.send(200, 'text/plain', computeAddress(`0x${privKey}`));
  // Logging out deletes the record, but the call is still answered below from the values read
  // before.
  if (name === 'v1/auth/logout') inAppWalletSessions.delete(id);
  const userInfo = { userId, authConnection: 'custom' };
  // Encrypted with `sessionId`, which the application got in the redirect; the bearer token alone
  // doesn't open it.
  const session_data = await encryptData(hexToBytes(sessionId), { privKey, sessionId, userInfo });
  return call.sendJson({ access_token: id, refresh_token: id, session_data });
}
