import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import type { ReactNode } from 'react';
import { BaseLayout } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { helpPageUrl } from '~/core/links/helpPageUrl';
import { useExternalLink } from '~/core/links/useExternalLink';
import type { Failure } from '~/core/screen/getLoadFailure';
import { SwipeableTabs } from '~/core/widgets/SwipeableTabs';
import { useTranslator } from '~/locales/useTranslator';

interface RankingFrameProps {
  /** The title of the browser's tab and, unless there is a `header`, of the page's header. */
  title: string | undefined;
  header?: string;
  failure?: Failure;
  /** The dates that the month's figures cover. */
  period: string;
  tab: number;
  onChangeTab: (tab: number) => void;
  /** Of the chosen period. */
  children: ReactNode;
}

/** The layout of a ranking, with one tab for the month's figures and one for the total. */
export function RankingFrame({ title, header = title, failure, period, tab, onChangeTab, children }: RankingFrameProps) {
  const { t } = useTranslator('myRanking');
  const help = useExternalLink(helpPageUrl('ranking'));
  return (
    <SafeAreaContainer>
      <BaseLayout
        isFullScreen
        margin
        failure={failure}
        header={{ back: true, title: header, right: <IconButton.Help {...help} /> }}
      >
        <PageMeta title={title} />
        <SwipeableTabs labels={[t('month'), t('total')]} value={tab} onChange={onChangeTab} disableAnimateTransitions>
          <Box sx={{ pt: 3 }}>
            <Typography variant="caption" component="p" sx={{ color: 'text.hint' }}>
              {t('aggregationPeriod', { period })}
            </Typography>
            {children}
          </Box>
          <Box sx={{ pt: 3 }}>{children}</Box>
        </SwipeableTabs>
      </BaseLayout>
    </SafeAreaContainer>
  );
}

export const RankingHeading = ({ children }: { children: ReactNode }) => (
  <Typography variant="h5" component="h2" sx={{ py: 3 }}>
    {children}
  </Typography>
);
