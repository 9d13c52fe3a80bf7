import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';

interface Account {
  /** Whether there is a password to change. */
  hasPassword: boolean;
  /** Paid by transfers, not by bills. */
  isPaidHere: boolean;
}

const { web, applicationKey, nft } = EnvironmentConfig;

/** The menu's ways to other screens, in their order; those of the fans' settings are marked. */
export const accountSettingEntries = ({ hasPassword, isPaidHere }: Account) =>
  [
    { title: 'emailAddressSetting', to: 'EmailSetting', shown: true, isFans: true },
    { title: 'passwordSetting', to: 'PasswordSetting', shown: hasPassword, isFans: true },
    { title: 'integrations', to: 'Integrations', shown: web && applicationKey !== 'nolva', isFans: true },
    { title: 'profileSetting', to: 'ConsoleMyProfileEdit', shown: true, isFans: false },
    { title: 'accountInformationSetting', to: 'ConsoleBankEdit', shown: isPaidHere, isFans: false },
    { title: 'businessInformationSetting', to: 'ConsoleBusinessEdit', shown: isPaidHere, isFans: false },
    { title: 'cryptoWalletSetting', to: 'ConsoleCryptocurrencyWallet', shown: !!nft, isFans: false },
  ] as const;
