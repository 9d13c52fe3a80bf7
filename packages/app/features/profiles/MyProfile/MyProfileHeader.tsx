/*
 * Shows who the fan is, with a button to the edit page. Without a custom profile it also draws a
 * bar with a back button and the point balance; with one, CustomProfileHero brings the header
 * instead. Name and avatar come from the session, so they don't depend on the query that gives the
 * account id and introduction.
 */
import Box from '@mui/material/Box';
import { Button, IconButton, PointDisplay } from 'morvel-ui';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { safeAreaStyles } from '~/core/theme/safeAreaStyles';
import { useTranslator } from '~/locales/useTranslator';
import { ProfileIdentity } from '../shared/ProfileIdentity';
import type { useMyProfile } from './useMyProfile';

/**
 * Taken from the hook's state, so the view can spread that state and a renamed field fails to
 * compile.
 */
type MyProfileHeaderProps = Pick<
  ReturnType<typeof useMyProfile>['state'],
  'loading' | 'user' | 'currentUser' | 'isCustom' | 'prepaidPointBalance'
>;

export function MyProfileHeader({ loading, user, currentUser, isCustom, prepaidPointBalance }: MyProfileHeaderProps) {
  const { t } = useTranslator('myProfile');
  const { router, routerPages } = useRouter();
  // Tested by type further down, so that a balance of 0 is shown as well; 12500 appears as 12,500.
  const balance = prepaidPointBalance?.balance;

  return (
    // The wallpaper, if there is one, lies above and already leaves room for the status bar.
    <Box sx={{ pt: isCustom ? 5 : safeAreaStyles.safeAreaTop }}>
      {!isCustom && (
        <Box sx={{ display: 'flex', alignItems: 'center', justifyContent: 'space-between', minHeight: 56, px: 5 }}>
          <IconButton.Back edge="start" onClick={() => router.goBack()} />
          {EnvironmentConfig.modules.prepaidPoint && typeof balance === 'number' && (
            <PointDisplay point={balance.toLocaleString('en')} />
          )}
        </Box>
      )}
      <ProfileIdentity
        loading={loading}
        avatarUrl={currentUser?.avatarUrl}
        displayName={currentUser?.displayName}
        accountId={user?.formattedAccountId}
        introduction={user?.introduction}
      />
      <Box sx={{ mt: 4, textAlign: 'center' }}>
        <Button variant="outlined" size="small" href={routerPages.MyProfileEdit}>
          {t('editProfile')}
        </Button>
      </Box>
    </Box>
  );
}
