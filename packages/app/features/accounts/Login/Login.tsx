/*
 * Connects the login hook to its template; the actions become props by their own names.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { LoginTemplate } from './LoginTemplate';
import { useLogin } from './useLogin';

const useContainer = createContainerHook(useLogin);

export function Login() {
  const { state, actions } = useContainer();
  return <LoginTemplate state={state} {...actions} />;
}
