import type { Contract, Signer, TypedDataDomain } from 'ethers';

export interface ItemVoucher {
  itemId: string;
  artistId: string;
  /** Where wallets read what a token shows. */
  tokenURI: string;
}

// The order is part of what is signed, and differs from that of the contract's function.
const types = {
  ItemVoucher: [
    { name: 'itemId', type: 'string' },
    { name: 'artistId', type: 'string' },
    { name: 'tokenURI', type: 'string' },
  ],
};

/** Creates vouchers, which say that an item may be minted as NFTs, and has the artist's wallet sign them. */
export class ItemVoucherSigner {
  readonly SIGNING_DOMAIN_NAME = 'Morvel Digital Item';
  readonly SIGNING_DOMAIN_VERSION = '1';
  readonly contract: Contract;
  readonly signer: Signer;
  private domain?: TypedDataDomain;

  constructor({ contract, signer }: { contract: Contract; signer: Signer }) {
    this.contract = contract;
    this.signer = signer;
  }

  async createVoucher(voucher: ItemVoucher) {
    this.domain ??= {
      name: this.SIGNING_DOMAIN_NAME,
      version: this.SIGNING_DOMAIN_VERSION,
      verifyingContract: await this.contract.getAddress(),
      chainId: await this.contract.getFunction('getChainID')(),
    };
    return { ...voucher, signature: await this.signer.signTypedData(this.domain, types, voucher) };
  }
}
