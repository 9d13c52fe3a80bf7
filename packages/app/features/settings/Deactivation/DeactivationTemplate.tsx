import Box from '@mui/material/Box';
import { Button, Layout } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationAlternatives } from './DeactivationAlternatives';
import { DeactivationNotes } from './DeactivationNotes';

export function DeactivationTemplate() {
  const { t } = useTranslator('deactivation');
  const { routerPages } = useRouter();
  const proceed = (
    <Box sx={{ py: 5, textAlign: 'center' }}>
      <Button size="large" sx={{ minWidth: 244 }} href={routerPages.DeactivationConfirm}>
        {t('proceedWithdrawalProcedure')}
      </Button>
    </Box>
  );

  return (
    <SafeAreaContainer>
      <Layout.ContainerWithFixedBottomItem BottomItem={proceed}>
        <PageFrame page="Deactivation" margin header={{ title: t('title') }}>
          <DeactivationNotes />
          <DeactivationAlternatives />
        </PageFrame>
      </Layout.ContainerWithFixedBottomItem>
    </SafeAreaContainer>
  );
}

export const DeactivationContainer = () => <DeactivationTemplate />;
