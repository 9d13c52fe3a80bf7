/*
 * Puts together the first page of the deactivation: the warnings, then the alternatives, with a
 * button to go on in a bar of its own. Neither part takes props, since each reads what it needs by
 * itself.
 */
import Box from '@mui/material/Box';
import { Button } from 'morvel-ui';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { useRouter } from '~/core/router/useRouter';
import { useTranslator } from '~/locales/useTranslator';
import { DeactivationAlternatives } from './DeactivationAlternatives';
import { DeactivationNotes } from './DeactivationNotes';

export function DeactivationTemplate() {
  const { t } = useTranslator('deactivation');
  const { routerPages } = useRouter();
  // Only a link to the next page. Nothing is deleted until the form there has been submitted.
  const proceed = (
    <Box sx={{ py: 5, textAlign: 'center', bgcolor: 'background.default' }}>
      <Button size="large" sx={{ minWidth: 244 }} href={routerPages.DeactivationConfirm}>
        {t('proceedWithdrawalProcedure')}
      </Button>
    </Box>
  );

  return (
    <TabScreen bar={proceed}>
      <PageFrame page="Deactivation" margin header={{ title: t('title') }}>
        <DeactivationNotes />
        <DeactivationAlternatives />
      </PageFrame>
    </TabScreen>
  );
}

export const DeactivationContainer = () => <DeactivationTemplate />;
