/*
 * Takes an item from voucher to registration through two signatures. The first signs the voucher
 * itself, and its result becomes part of the calldata. The second signs the forward request that
 * carries this calldata, so the order can't be changed. The signed request then goes to the relay,
 * with no transaction sent from the wallet.
 */
import type { JsonRpcSigner } from 'ethers';
import { getMetaMaskProvider, requestWalletAccount } from '~/features/wallet/shared/crypto/metaMask';
import { walletError } from '~/features/wallet/shared/crypto/walletError';
import { getWalletSigner } from '~/features/wallet/shared/crypto/walletSigner';
import { createForwarderContract, createItemRegistererContract, itemRegistererInterface } from './contracts';
import { buildForwardRequest, buildForwardRequestTypedData } from './forwardRequest';
import { type ItemVoucher, ItemVoucherSigner } from './ItemVoucherSigner';
import { sendToRelay } from './sendToRelay';

/** Has the wallet sign the voucher, and then the meta-transaction that registers it. */
async function signRequest(signer: JsonRpcSigner, { itemId, artistId, tokenURI }: ItemVoucher) {
  const { provider, address: from } = signer;
  const registerer = createItemRegistererContract(signer);
  const voucher = await new ItemVoucherSigner({ contract: registerer, signer }).createVoucher({ itemId, artistId, tokenURI });
  const data = itemRegistererInterface.encodeFunctionData('registerItemVoucherByCreator', [
    { artistId, itemId, tokenURI, signatureByCreator: voucher.signature },
  ]);

  // The forwarder is only read from here, for its nonce and address, so the provider is enough.
  const forwarder = createForwarderContract(provider);
  const request = await buildForwardRequest(forwarder, { to: await registerer.getAddress(), from, data });
  // The chain ID arrives as a bigint and is made a number below, since the typed data passes
  // through JSON.
  const { chainId } = await provider.getNetwork();
  const typedData = buildForwardRequestTypedData(Number(chainId), await forwarder.getAddress());
  const signed = JSON.stringify({ ...typedData, message: request });
  // The request returned is the very object that was signed. Building it again could fetch another
  // nonce, and the signature would no longer match.
  return { signature: await provider.send('eth_signTypedData_v4', [from, signed]), request };
}

/** Registers an item, so that its copies can be minted as NFTs. The artist signs twice and pays nothing. */
export async function registerItemVoucher(voucher: ItemVoucher) {
  const signer = await getWalletSigner(getMetaMaskProvider(), await requestWalletAccount());
  // Only failures while signing are turned into wallet errors. The relay call stays outside,
  // because it makes its own message.
  const signed = await signRequest(signer, voucher).catch((error) => {
    throw walletError(error);
  });
  await sendToRelay(signed);
}
