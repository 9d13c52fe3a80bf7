/*
 * Builds the main settings menu. The links to other screens come from settingEntries, filtered by
 * platform and application type; the rows for the guide, the support chat and signing out follow,
 * as buttons that run an action. The version line closes the page, preceded in test environments
 * by a link for reporting bugs.
 */
import List from '@mui/material/List';
import { Icons, MenuListItem, TextLink } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { getPlatform } from '~/core/device/platform';
import { ContentContainer } from '~/core/frame/ContentContainer';
import { PageFrame } from '~/core/frame/PageFrame';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useSupportChat } from '~/features/settings/shared/useSupportChat';
import { useTranslator } from '~/locales/useTranslator';
import { AppVersionLine } from './AppVersionLine';
import { settingEntries } from './settingEntries';
import { useSetting } from './useSetting';

const { applicationType, bugReportFormUrl, environment } = EnvironmentConfig;
/**
 * Other environments, production among them, don't get the bug report link.
 */
const isForTesters = ['development', 'staging'].includes(environment);

/**
 * The hook's state is empty, so the sign-out action is the only prop taken from it.
 */
export function SettingTemplate({ onLogout }: ViewProps<typeof useSetting>) {
  const { t } = useTranslator('settings');
  const { routerPages } = useRouter();
  const openSupportChat = useSupportChat();
  // Holds props for the row, not a function: it is spread into the guide's MenuListItem, unlike
  // openSupportChat, which is passed as onClick.
  const guide = useExternalLink(helpPageUrl('appHelp'));
  // Shared by every row, so that links and buttons look alike. `as const` keeps 'body1' a literal
  // type instead of widening it to string.
  const row = { divider: true, primaryTypographyProps: { variant: 'body1' } } as const;

  return (
    <PageFrame page="Setting" header={{ title: t('title') }}>
      <List disablePadding>
        {settingEntries({ platform: getPlatform(), applicationType }).map(
          ({ title, to, Icon, shown }) =>
            shown && <MenuListItem key={title} {...row} title={t(title)} icon={<Icon />} href={routerPages[to]} />,
        )}
        <MenuListItem {...row} title={t('guideUser')} icon={<Icons.Help />} component="button" {...guide} />
        <MenuListItem {...row} title={t('inquiry')} icon={<Icons.Inquiry />} component="button" onClick={openSupportChat} />
        <MenuListItem {...row} title={t('signOut')} icon={<Icons.Logout />} component="button" onClick={onLogout} />
      </List>
      {isForTesters && (
        <ContentContainer sx={{ p: 6 }}>
          <TextLink component="a" href={bugReportFormUrl}>
            不具合
          </TextLink>
        </ContentContainer>
      )}
      <AppVersionLine />
    </PageFrame>
  );
}

export const SettingContainer = createContainer(useSetting, SettingTemplate);
