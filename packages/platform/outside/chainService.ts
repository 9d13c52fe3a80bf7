/*
 * Answers JSON-RPC requests for two blockchains from the platform's own clock and records. The
 * path names the chain, whose id is handed through the method table to the handlers. Contract
 * reads are decoded and their results encoded by the same ethers interface.
 */
import { Interface, toQuantity } from 'ethers';
import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';
import settings from '../settings.json' with { type: 'json' };
import { now } from '../world/clock.ts';
import { coinBalances, forwarderNonces } from '../world/wallets.ts';

export const chainIds: Record<string, number> = { polygon: 137, mumbai: 80_001 };

const { ItemRegisterer, forwarderAddress } = settings.nft.contractAddress;

/**
 * The selector of a call is derived from these signatures, so names and parameter types must be
 * the ones that the application encodes.
 */
const contracts = new Interface([
  'function getChainID() view returns (uint256)',
  'function getNonce(address from) view returns (uint256)',
]);

interface ContractCall {
  to?: string;
  data?: string;
}

/** Calls one of the two contract functions that the application reads. For anything else a chain returns "0x". */
function callContract({ to = '', data = '' }: ContractCall, chainId: number) {
  try {
    // An unknown selector gives null, and empty or malformed data throws; both end in "0x".
    const { name, args } = contracts.parseTransaction({ data }) ?? {};
    // Addresses may come in mixed case as a checksum, so case is ignored.
    const isFor = (address: string) => to.toLowerCase() === address.toLowerCase();
    if (name === 'getChainID' && isFor(ItemRegisterer)) return contracts.encodeFunctionResult(name, [chainId]);
    if (name === 'getNonce' && isFor(forwarderAddress)) {
      const { count = 0 } = forwarderNonces.get(args?.[0].toLowerCase()) ?? {};
      return contracts.encodeFunctionResult(name, [count]);
    }
  } catch {
    // The data is no call of a function.
  }
  return '0x';
}

const methods: Record<string, (params: unknown[], chainId: number) => unknown> = {
  eth_chainId: (_, chainId) => toQuantity(chainId),
  net_version: (_, chainId) => String(chainId),
  // A block every two seconds of the platform's clock: 10,000 ms give block 5, "0x5".
  eth_blockNumber: () => toQuantity(Math.floor(now() / 2000)),
  eth_getBalance: ([address]) => toQuantity(coinBalances.get(String(address).toLowerCase())?.amount ?? 0),
  eth_call: ([contractCall], chainId) => callContract(contractCall as ContractCall, chainId),
};

interface RpcRequest {
  method?: unknown;
  params?: unknown;
}

/** Answers one JSON-RPC request to the chain "polygon" or "mumbai". */
function answerRpc(name: string, { method, params }: RpcRequest) {
  const answer = methods[String(method)];
  // -32601 is JSON-RPC's code for an unknown method.
  return answer
    ? { result: answer(Array.isArray(params) ? params : [], chainIds[name] ?? 0) }
    : { error: { code: -32601, message: `The method ${String(method)} does not exist.` } };
}

/** The blockchains' JSON-RPC endpoints: "/chain/polygon", "/chain/mumbai". */
export async function chainService(call: Call) {
  if (!(await applyIntercept(call, 'chain'))) return;
  const name = call.path.split('/')[2] ?? '';
  // Comes before the body is read, and guarantees that `answerRpc` finds a chain id.
  if (!chainIds[name]) return call.send(404, 'text/plain', 'Unknown chain');
  const { id = null, ...request } = await call.json();
  return call.sendJson({ jsonrpc: '2.0', id, ...answerRpc(name, request) });
}
