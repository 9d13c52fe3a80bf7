import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';

const entries = [
  { title: 'emailAddressSetting', to: 'EmailSetting' },
  { title: 'passwordSetting', to: 'PasswordSetting' },
  { title: 'deliveryAddressSetting', to: 'DeliveryInfoSetting' },
  { title: 'integration', to: 'Integrations' },
  { title: 'deactivation', to: 'Deactivation' },
] as const;

/** Social accounts are linked in a browser, even from the phone app, so the tenant needs a web version. */
const canLinkAccounts = EnvironmentConfig.web && tenantSwitches.socialAccounts;

/** The menu's rows: the text key of the title, and the page that it opens. */
export const accountEntries = entries.filter(({ title }) => title !== 'integration' || canLinkAccounts);
