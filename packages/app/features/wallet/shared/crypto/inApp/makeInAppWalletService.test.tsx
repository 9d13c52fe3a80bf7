/*
 * Runs the real service against a stubbed `fetch`, to check which network and chain a build uses
 * and that a restored session can sign. The session is encrypted, served by the stub and picked up
 * by `init` through the answer's session ID; a signer is then made from the resulting provider.
 */
import { encryptData, hexToBytes } from '@toruslabs/metadata-helpers';
import { verifyMessage } from 'ethers';
import { expect, test, vi } from 'vitest';
import { getWalletSigner } from '../walletSigner';

/**
 * 32 bytes in hex. It is both the ID in the answer and the key that encrypts the stubbed session,
 * so the two must stay equal for the service to decrypt it.
 */
const sessionId = `0x${'12'.repeat(32)}`;
const answer = `#b64Params=${btoa(JSON.stringify({ sessionId, accessToken: 'token' }))}`;

// Another network would give each fan another wallet.
test.each([
  ['production', undefined, 'mainnet', '0x89'],
  ['staging', undefined, 'testnet', '0x13882'],
  ['production', 'sapphire_mainnet', 'sapphire_mainnet', '0x89'],
])('a build for %s with the network %s uses %s, and chain %s', async (environment, network, used, chainId) => {
  // The service reads its configuration while its module loads. So each row clears the module
  // cache, changes the configuration, and only then imports the service.
  vi.resetModules();
  const { EnvironmentConfig } = await import('~/core/config/EnvironmentConfig');
  const { polygon, mumbai } = EnvironmentConfig.cryptoChains;
  Object.assign(EnvironmentConfig, {
    environment,
    nft: { web3auth: { clientId: 'client', verifier: 'verifier', network } },
    cryptoChains: { polygon, mumbai: { ...mumbai, chainId: '0x13882' } },
  });
  const session = { sessionId, privKey: '34'.repeat(32), userInfo: { userId: 'me' } };
  const session_data = await encryptData(hexToBytes(sessionId), session);
  vi.stubGlobal('fetch', async () => Response.json({ session_data }));
  const { Auth } = await import('@web3auth/auth');
  // The spy still runs the real `init`; it is there to get hold of the `Auth` instance and its
  // options.
  const init = vi.spyOn(Auth.prototype, 'init');

  const service = (await import('./makeInAppWalletService')).default(() => answer);
  await service.init();
  expect(init.mock.contexts.at(-1)).toMatchObject({ options: { clientId: 'client', network: used } });
  const made = service.provider();
  expect(made?.userId).toBe('me');
  const signer = made && (await getWalletSigner(made.ethereum));
  // `BigInt` parses the hex form, so '0x89' is compared as 137 and '0x13882' as 80002.
  expect((await signer?.provider.getNetwork())?.chainId).toBe(BigInt(chainId));
  // `verifyMessage` recovers the signing address from the signature, so a match shows that the
  // provider really signs with the signer's key.
  expect(verifyMessage('ok', (await signer?.signMessage('ok')) ?? '')).toBe(signer?.address);
});
