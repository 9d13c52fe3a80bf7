/*
 * Lays out the first step of leaving: notes and alternatives to read, with a button to go on.
 * Nothing is deleted here, as the button is merely a link to the DeactivationConfirm page, where
 * the deletion is submitted.
 */
import Box from '@mui/material/Box';
import { Button, Layout } from 'morvel-ui';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationAlternatives } from './DeactivationAlternatives';
import { DeactivationNotes } from './DeactivationNotes';

export function DeactivationTemplate() {
  const { t } = useTranslator('deactivation');
  const { routerNames, routerPages } = useRouter();
  // Built apart from the page's content because the layout takes it as its fixed bottom item,
  // outside the notes and alternatives.
  const proceed = (
    <Box sx={{ py: 5, textAlign: 'center' }}>
      <Button size="large" sx={{ minWidth: 244 }} href={routerPages.DeactivationConfirm}>
        {t('proceedWithdrawalProcedure')}
      </Button>
    </Box>
  );

  return (
    <SafeAreaContainer>
      <PageMeta title={routerNames.Deactivation} />
      <Layout.ContainerWithFixedBottomItem BottomItem={proceed}>
        <BaseLayout isFullScreen margin header={{ title: t('title'), back: true }}>
          <DeactivationNotes />
          <DeactivationAlternatives />
        </BaseLayout>
      </Layout.ContainerWithFixedBottomItem>
    </SafeAreaContainer>
  );
}

/**
 * Needs no hook, as the template fetches its texts and routes itself.
 */
export const DeactivationContainer = () => <DeactivationTemplate />;
