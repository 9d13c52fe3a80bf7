/*
 * Lists the external accounts that can be linked, at present a single Twitter row. The hook's
 * state for that account is spread into the row, so its keys have to match the row's prop names,
 * while the two actions are passed by name. createContainer supplies both from useIntegrations.
 */
import List from '@mui/material/List';
import { PageFrame } from '~/core/frame/PageFrame';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { IntegrationRow } from './IntegrationRow';
import { useIntegrations } from './useIntegrations';

export function IntegrationsTemplate({ state, onConnectTwitter, onDisConnectTwitter }: ViewProps<typeof useIntegrations>) {
  const { t } = useTranslator('integrations');
  return (
    <PageFrame page="Integrations" header={{ title: t('title') }}>
      <List disablePadding sx={{ bgcolor: 'grey.50' }}>
        <IntegrationRow
          type="twitter"
          {...state.integrations.twitter}
          onConnect={onConnectTwitter}
          onDisConnect={onDisConnectTwitter}
        />
      </List>
    </PageFrame>
  );
}

export const IntegrationsContainer = createContainer(useIntegrations, IntegrationsTemplate);
