import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { tenantSwitches } from '~/core/config/tenantSwitches';

interface Account {
  /** False for accounts that only sign in through Twitter or Apple. */
  hasPassword: boolean;
  /** The artist is paid by transfer, which takes a bank account and business data. */
  isPaidByTransfer: boolean;
}

const { web, nft } = EnvironmentConfig;

/** The entries of the settings menu, in their order. `isFans` marks pages that are part of the fans' settings. */
export const accountSettingEntries = ({ hasPassword, isPaidByTransfer }: Account) =>
  [
    { title: 'emailAddressSetting', to: 'EmailSetting', shown: true, isFans: true },
    { title: 'passwordSetting', to: 'PasswordSetting', shown: hasPassword, isFans: true },
    { title: 'integrations', to: 'Integrations', shown: web && tenantSwitches.socialAccounts, isFans: true },
    { title: 'profileSetting', to: 'ConsoleMyProfileEdit', shown: true, isFans: false },
    { title: 'accountInformationSetting', to: 'ConsoleBankEdit', shown: isPaidByTransfer, isFans: false },
    { title: 'businessInformationSetting', to: 'ConsoleBusinessEdit', shown: isPaidByTransfer, isFans: false },
    { title: 'cryptoWalletSetting', to: 'ConsoleCryptocurrencyWallet', shown: !!nft, isFans: false },
  ] as const;
