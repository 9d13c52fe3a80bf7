import { requestAccessToken } from '~/core/auth/getAccessToken';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { captureError } from '~/core/reports/captureError';
import { i18n } from '~/locales/i18n';
import type { ForwardRequest } from './forwardRequest';

interface MetaTransactionRelayRequest {
  signature: string;
  request: ForwardRequest;
}

/** The user's token is sent only to the tenant's own back end, never to a relay elsewhere. */
async function authorize(endpoint: string): Promise<Record<string, string>> {
  if (!endpoint.startsWith(`${EnvironmentConfig.functionsEndpoint}/`)) return {};
  return { Authorization: `Bearer ${await requestAccessToken()}` };
}

async function post(endpoint: string, headers: Record<string, string>, body: MetaTransactionRelayRequest) {
  const answer = await fetch(endpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...headers },
    body: JSON.stringify(body),
  });
  if (!answer.ok) throw new Error(`The relay answered ${answer.status}.`);
  const { status } = await answer.json();
  if (status === 'error') throw new Error('The relay refused the request.');
}

/** Sends a signed meta-transaction to the relay, which puts it on the blockchain and pays the gas. */
export async function sendToRelay(body: MetaTransactionRelayRequest) {
  const endpoint = EnvironmentConfig.nft?.metaTransactionEndpoint ?? '';
  const headers = await authorize(endpoint);
  try {
    await post(endpoint, headers, body);
  } catch (cause) {
    const error = new Error(i18n.t('metaTransactionError', { ns: 'wallet' }), { cause });
    captureError(error, 'metaTransaction');
    throw error;
  }
}
