/*
 * A text and a button for the artist who has no plan yet. The button leads to the page that
 * explains memberships, not straight to the create form, which can be reached from there.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

/** Invites the artist to open a membership. */
export function NoMembershipPlanNotice() {
  const { t } = useTranslator('consoleMemberShip');
  const { routerPages } = useRouter();
  return (
    <Stack spacing={6} sx={{ alignItems: 'center' }}>
      <Typography variant="body2">{t('notHaveMembershipDescription')}</Typography>
      <Button size="large" href={routerPages.ConsoleMembershipExplain} sx={{ width: 244 }}>
        {t('detail')}
      </Button>
    </Stack>
  );
}
