/*
 * Builds the two halves of a meta-transaction: the request that the forwarder is to execute, and
 * the typed data under which a wallet signs it. The caller joins them by adding the request as the
 * message.
 */
import type { Contract } from 'ethers';

interface ForwardedCall {
  to: string;
  from: string;
  data: string;
}

/**
 * Derived from the builder, so the body sent to the relay follows each change made there.
 */
export type ForwardRequest = Awaited<ReturnType<typeof buildForwardRequest>>;

/**
 * The nonce is read from the forwarder for the sending address. It becomes a string because ethers
 * returns a bigint, which JSON.stringify refuses.
 */
export const buildForwardRequest = async (forwarder: Contract, call: ForwardedCall) => ({
  value: 0,
  gas: 1_000_000,
  nonce: String(await forwarder.getFunction('getNonce')(call.from)),
  ...call,
});

/** The typed data that a wallet signs (EIP-712), still without the request itself, its `message`. */
export const buildForwardRequestTypedData = (chainId: number, verifyingContract: string) => ({
  types: {
    EIP712Domain: [
      { name: 'name', type: 'string' },
      { name: 'version', type: 'string' },
      { name: 'chainId', type: 'uint256' },
      { name: 'verifyingContract', type: 'address' },
    ],
    ForwardRequest: [
      { name: 'from', type: 'address' },
      { name: 'to', type: 'address' },
      { name: 'value', type: 'uint256' },
      { name: 'gas', type: 'uint256' },
      { name: 'nonce', type: 'uint256' },
      { name: 'data', type: 'bytes' },
    ],
  },
  domain: { name: 'MinimalForwarder', version: '0.0.1', chainId, verifyingContract },
  primaryType: 'ForwardRequest',
});
