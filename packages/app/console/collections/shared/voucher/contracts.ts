/*
 * Describes the two contracts behind item registration as ethers interfaces and builds callable
 * objects for them. The registerer's interface is exported because its calldata is also encoded
 * without sending a transaction, whereas the forwarder's is needed just inside its factory. Both
 * factories take a runner, so the caller decides whether calls go through a signer or a plain
 * provider.
 */
import { Contract, type ContractRunner, Interface } from 'ethers';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

/**
 * Read once when the module loads. The fallbacks let a tenant without NFT settings import this
 * module without a failure.
 */
const { ItemRegisterer = '', forwarderAddress = '' } = EnvironmentConfig.nft?.contractAddress ?? {};

/**
 * ethers encodes the members in this order, which has to match the deployed contract. As artistId
 * and itemId are both strings, swapping them would leave the function's selector unchanged and
 * silently exchange the two values.
 */
const voucher = 'tuple(string artistId, string itemId, string tokenURI, bytes signatureByCreator) voucher';
const forwardRequest = 'tuple(address from, address to, uint256 value, uint256 gas, uint256 nonce, bytes data) req';

/** The contract that stores which items may be minted as NFTs. */
export const itemRegistererInterface = new Interface([
  'constructor(address forwarder)',
  'event Initialized(uint8 version)',
  'event OwnershipTransferred(address indexed previousOwner, address indexed newOwner)',
  'event Paused(address account)',
  'event Unpaused(address account)',
  'function getChainID() view returns (uint256)',
  'function getTokenURI(address invoker, string itemId) view returns (string)',
  'function initialize()',
  'function isRegisteredCreator() view returns (bool)',
  'function isTrustedForwarder(address forwarder) view returns (bool)',
  'function itemVouchers(string) view returns (string artistId, string itemId, string tokenURI, bytes signatureByCreator)',
  'function owner() view returns (address)',
  'function pause()',
  'function paused() view returns (bool)',
  'function registerCreatorAddress(string artistId, address creatorAddress)',
  `function registerItemVoucherByCreator(${voucher}) returns (address)`,
  'function renounceOwnership()',
  'function transferOwnership(address newOwner)',
  'function unpause()',
]);

/** The contract that forwards meta-transactions: signed calls for which the relay pays the gas. */
const forwarderInterface = new Interface([
  'constructor()',
  `function execute(${forwardRequest}, bytes signature) payable returns (bool, bytes)`,
  'function getNonce(address from) view returns (uint256)',
  `function verify(${forwardRequest}, bytes signature) view returns (bool)`,
]);

/**
 * The voucher signer also reads the chain ID and address for its signing domain through this
 * object.
 */
export const createItemRegistererContract = (runner: ContractRunner) =>
  new Contract(ItemRegisterer, itemRegistererInterface, runner);

export const createForwarderContract = (runner: ContractRunner) => new Contract(forwarderAddress, forwarderInterface, runner);
