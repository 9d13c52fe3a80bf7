import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';

const entries = [
  { title: 'emailAddressSetting', to: 'EmailSetting' },
  { title: 'passwordSetting', to: 'PasswordSetting' },
  { title: 'deliveryAddressSetting', to: 'DeliveryInfoSetting' },
  { title: 'integration', to: 'Integrations' },
  { title: 'deactivation', to: 'Deactivation' },
] as const;

/** Accounts can only be joined in a browser. */
const canJoin = EnvironmentConfig.web && tenantSwitches.socialAccounts;

/** The menu's rows, by the keys of their titles, and where each leads. */
export const accountEntries = entries.filter(({ title }) => title !== 'integration' || canJoin);
