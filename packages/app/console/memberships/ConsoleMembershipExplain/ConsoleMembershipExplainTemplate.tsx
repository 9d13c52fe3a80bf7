/*
 * Explains the monthly membership to an artist and ends with the way to open one. The texts are
 * translations; the one piece of state, app, goes on to MembershipFeatureList, which chooses by it
 * between the button to the create page and a notice about the browser.
 */
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { wholeWords } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { MembershipFeatureList } from './MembershipFeatureList';
import { useConsoleMembershipExplain } from './useConsoleMembershipExplain';

/** What a membership offers an artist, and the way to open one. */
export function ConsoleMembershipExplainTemplate({ state }: ViewProps<typeof useConsoleMembershipExplain>) {
  const { t } = useTranslator('consoleMembershipExplain');
  const { routerPages } = useRouter();
  // component sets the heading level and variant only the look. The levels run h2, h3 and then h4
  // in the feature list, so a new section should keep that order.
  return (
    <ConsoleScreenLayout
      page="ConsoleMembershipExplain"
      margin
      header={{ title: t('title'), defaultBackPage: routerPages.ConsoleMembership }}
    >
      <Typography variant="h2" sx={{ pt: 6, pb: 4 }}>
        {t('monthlyMembership')}
      </Typography>
      <Typography variant="body2" sx={wholeWords}>
        {t('content')}
      </Typography>
      <Typography variant="h4" component="h3" sx={{ pt: 8, pb: 3 }}>
        {t('membership')}
      </Typography>
      <Divider />
      <Typography variant="body2" sx={{ py: 4 }}>
        {t('functions')}
      </Typography>
      <MembershipFeatureList app={state.app} />
    </ConsoleScreenLayout>
  );
}

export const ConsoleMembershipExplainContainer = createContainer(useConsoleMembershipExplain, ConsoleMembershipExplainTemplate);
