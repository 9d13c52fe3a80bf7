/*
 * Joins the wallet hook, whose actions are empty so far, to the template that shows its state.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { WalletTemplate } from './WalletTemplate';
import { useWallet } from './useWallet';

const useContainer = createContainerHook(useWallet);

export function WalletContainer() {
  const { state, actions } = useContainer();
  return <WalletTemplate state={state} {...actions} />;
}
