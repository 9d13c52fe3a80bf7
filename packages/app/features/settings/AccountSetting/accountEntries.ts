interface Build {
  /** Whether this build runs in browsers too: only there can accounts be linked. */
  web: boolean;
  applicationKey: string;
}

/** The menu's rows, by the keys of their titles, and where each leads. */
export function accountEntries({ web, applicationKey }: Build) {
  const entries = [
    { title: 'emailAddressSetting', to: 'EmailSetting' },
    { title: 'passwordSetting', to: 'PasswordSetting' },
    { title: 'deliveryAddressSetting', to: 'DeliveryInfoSetting' },
    { title: 'integration', to: 'Integrations' },
    { title: 'deactivation', to: 'Deactivation' },
  ] as const;
  return entries.filter(({ title }) => title !== 'integration' || (web && applicationKey !== 'nolva'));
}
