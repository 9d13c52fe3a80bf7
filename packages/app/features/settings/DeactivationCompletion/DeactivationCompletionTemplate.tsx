/*
 * Tells the fan that the account is gone and offers the way to the top page.
 * useDeactivationConfirm names this page as the target when it signs the fan out, so it reads
 * nothing about a user.
 */
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';

export function DeactivationCompletionTemplate() {
  const { t } = useTranslator('deactivationCompletion');
  const { routerPages } = useRouter();
  // The header has no way back, as the form before it belongs to a deleted account. It has no
  // title either, so the message is the page's h1.
  return (
    <PageFrame page="DeactivationCompletion" margin header={{ back: false }}>
      <Stack sx={{ height: '100%', alignItems: 'center', justifyContent: 'center', gap: 5, textAlign: 'center' }}>
        <Typography variant="h5" component="h1">
          {t('withdrawalProcedureCompleted')}
        </Typography>
        <Typography variant="body2">{t('thankDesc')}</Typography>
        <Button size="large" sx={{ width: 244, mt: 4 }} href={routerPages.Top}>
          {t('topPage')}
        </Button>
      </Stack>
    </PageFrame>
  );
}

export const DeactivationCompletionContainer = () => <DeactivationCompletionTemplate />;
