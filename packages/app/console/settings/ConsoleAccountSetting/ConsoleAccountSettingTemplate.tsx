/*
 * Shows the account settings as a list of links, followed by a button for inquiries.
 * `accountSettingEntries` decides from the password and the payment type which entries are shown,
 * and the template draws them. The payment type comes from `useConsoleAccountSetting` through
 * `createContainer`, while the kind of sign-in and the support chat come from hooks called here.
 */
import List from '@mui/material/List';
import Typography from '@mui/material/Typography';
import { Icons, MenuListItem } from 'morvel-ui';
import { useAuth } from '~/core/auth/useAuth';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { ArtistPaymentType } from '~/data/types/schema.generated';
import { useSupportChat } from '~/features/settings/shared/useSupportChat';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { accountSettingEntries } from './accountSettingEntries';
import { useConsoleAccountSetting } from './useConsoleAccountSetting';

export function ConsoleAccountSettingTemplate({ state }: ViewProps<typeof useConsoleAccountSetting>) {
  const { t } = useTranslator('consoleAccountSetting');
  const { routerPages } = useRouter();
  const { isBoundWithSNS } = useAuth();
  // The inquiry is the one row without a page of its own: it is rendered as a button that calls
  // this.
  const openSupportChat = useSupportChat();
  const { paymentType, failed } = state;
  // An account bound with a social network counts as one without a password. Only Connect counts
  // as a transfer here, whereas the revenue screen takes every type but Billing, so a new payment
  // type affects the two differently. Until the type is known, the comparison gives false.
  const entries = accountSettingEntries({
    hasPassword: !isBoundWithSNS,
    isPaidByTransfer: paymentType === ArtistPaymentType.Connect,
  });

  return (
    <ConsoleRootLayout page="ConsoleAccountSetting" paymentType={paymentType}>
      <Typography variant="h4" component="h1" sx={{ px: 5, py: 6 }}>
        {t('accountSetting')}
      </Typography>
      <List disablePadding>
        {entries.map(
          ({ title, to, shown, isFans }) =>
            shown && (
              <MenuListItem
                key={title}
                {...row}
                title={t(title)}
                href={routerPages[to]}
                secondaryAction={isFans && <Icons.Window fontSize="small" sx={{ display: 'block' }} />}
              />
            ),
        )}
        <MenuListItem {...row} title={t('inquiry')} component="button" onClick={openSupportChat} />
      </List>
      {/* Until it is known how the artist is paid, some entries are missing above. */}
      {failed && <RetryPrompt />}
    </ConsoleRootLayout>
  );
}

/**
 * Shared by the links and the inquiry button to keep them alike. It is read only during a render,
 * after the module has been evaluated, so it can stand below the component.
 */
const row = { divider: true, sx: { width: '100%', bgcolor: 'grey.50' } } as const;

export const ConsoleAccountSettingContainer = createContainer(useConsoleAccountSetting, ConsoleAccountSettingTemplate);
