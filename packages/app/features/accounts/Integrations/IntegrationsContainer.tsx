/*
 * Connects the integrations hook to its template, whose props must be named like the hook's
 * actions.
 */
import { createContainerHook } from '~/core/screen/createContainerHook';
import { IntegrationsTemplate } from './IntegrationsTemplate';
import { useIntegrations } from './useIntegrations';

const useContainer = createContainerHook(useIntegrations);

export function IntegrationsContainer() {
  const { state, actions } = useContainer();
  return <IntegrationsTemplate state={state} {...actions} />;
}
