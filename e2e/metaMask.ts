import type { Page } from '@playwright/test';
import { getBytes, Wallet } from 'ethers';

interface Request {
  method: string;
  params?: string[];
}

/**
 * Simulates the MetaMask extension on each page. It approves every request, except the next one of a method given to `refuse`.
 * The key stays outside of the page; the local platform's chain answers what isn't the wallet's own.
 */
export async function installMetaMask(page: Page, url: string, key: string) {
  const wallet = new Wallet(key);
  let refused: string | undefined;

  async function handleRequest({ method, params = [] }: Request) {
    if (method === refused) {
      refused = undefined;
      return { error: { code: 4001, message: 'User rejected the request.' } };
    }
    // In lower case, as MetaMask returns it.
    if (method === 'eth_requestAccounts' || method === 'eth_accounts') return { result: [wallet.address.toLowerCase()] };
    if (method === 'personal_sign') return { result: await wallet.signMessage(getBytes(params[0] ?? '')) };
    if (method === 'eth_signTypedData_v4') {
      const { domain, types, message } = JSON.parse(params[1] ?? '');
      // The domain's own type is part of the request, but ethers adds it by itself.
      const { EIP712Domain: _, ...messageTypes } = types;
      return { result: await wallet.signTypedData(domain, messageTypes, message) };
    }
    const response = await fetch(`${url}/chain/polygon`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ jsonrpc: '2.0', id: 1, method, params }),
    });
    return response.json();
  }

  await page.exposeFunction('askWallet', handleRequest);
  await page.addInitScript(() => {
    const { askWallet } = window as unknown as { askWallet: typeof handleRequest };
    const ethereum = {
      isMetaMask: true,
      async request(request: Request) {
        const { result, error } = await askWallet(request);
        // Errors lose their code on the way out of the page and back.
        if (error) throw Object.assign(new Error(error.message), error);
        return result;
      },
      on() {},
      removeListener() {},
    };
    Object.assign(window, { ethereum });
  });

  return {
    address: wallet.address,
    refuse(method: string) {
      refused = method;
    },
  };
}
