/*
 * Lists the linked accounts, of which Twitter is the only one. The row gets its data by spreading
 * `state.integrations.twitter`; the two handlers come after the spread, so a field of the same
 * name in that data can't replace them.
 */
import List from '@mui/material/List';
import type { ViewProps } from '~/core/screen/createContainerHook';
import { useTranslator } from '~/locales/useTranslator';
import { AccountPage } from '../shared/AccountPage';
import { IntegrationRow } from './IntegrationRow';
import type { useIntegrations } from './useIntegrations';

export function IntegrationsTemplate({ state, onConnectTwitter, onDisConnectTwitter }: ViewProps<typeof useIntegrations>) {
  const { t } = useTranslator('integrations');
  return (
    <AccountPage page="Integrations" header={{ title: t('title') }}>
      <List disablePadding sx={{ bgcolor: 'grey.50' }}>
        <IntegrationRow
          type="twitter"
          {...state.integrations.twitter}
          onConnect={onConnectTwitter}
          onDisConnect={onDisConnectTwitter}
        />
      </List>
    </AccountPage>
  );
}
