/*
 * Shows the artist the figures of a stream that has ended, and a button back to the dashboard.
 * `useConsoleLiveFinish` loads the figures; the template only chooses between them and a prompt to
 * retry. The button takes the router's `replace` as its callback, which puts the dashboard in this
 * page's place in the history.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { Button, EmphasizedNumber } from 'morvel-ui';
import type { MouseEvent } from 'react';
import { PageLayout } from '~/core/frame/PageLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { TabScreen } from '~/core/frame/TabScreen';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { useTranslator } from '~/locales/useTranslator';
import { useConsoleLiveFinish } from './useConsoleLiveFinish';

export function ConsoleLiveFinishTemplate({ state }: ViewProps<typeof useConsoleLiveFinish>) {
  const { t } = useTranslator('consoleLiveFinish');
  const { router, routerNames } = useRouter();
  const { artistId, data, failed } = state;
  // The values are shown as they come, without any formatting here. The zeros stand in while the
  // query is loading, so the cards keep their places when the real figures arrive; after a failure
  // without data, the retry prompt replaces the whole list.
  const figures = [
    { label: t('totalTime'), value: data?.liveStreamDuration ?? '00:00:00' },
    { label: t('totalView'), value: data?.formattedSubscriberCount ?? '0' },
    { label: t('totalLike'), value: data?.formattedLikeCount ?? '0' },
    { label: t('totalComment'), value: data?.formattedCommentCount ?? '0' },
    { label: t('totalEarnPoint'), value: data?.formattedTipTotal ?? '0' },
  ];

  return (
    <ArtistThemeProvider artistId={artistId}>
      <TabScreen bar={<CloseButton onClose={router.replace}>{t('backToTop')}</CloseButton>}>
        <PageLayout>
          <PageMeta title={routerNames.ConsoleLiveFinish} />
          <Typography variant="h2" component="h1" sx={{ px: 5, pt: 9, pb: 7, textAlign: 'center', textWrap: 'balance' }}>
            {t('title')}
          </Typography>
          {failed ? (
            <RetryPrompt />
          ) : (
            <Box component="dl" sx={grid}>
              {figures.map(({ label, value }) => (
                <Box key={label} sx={card}>
                  <Typography variant="subtitle1" component="dt" sx={{ color: 'text.secondary' }}>
                    {label}
                  </Typography>
                  <EmphasizedNumber variant="h2" component="dd" sx={{ m: 0 }}>
                    {value}
                  </EmphasizedNumber>
                </Box>
              ))}
            </Box>
          )}
          <Typography variant="caption" component="p" sx={{ p: 6, textAlign: 'center', whiteSpace: 'pre-line' }}>
            {t('archiveText')}
          </Typography>
        </PageLayout>
      </TabScreen>
    </ArtistThemeProvider>
  );
}

/** Opens the dashboard, since Back would lead to the stream that has ended. */
function CloseButton({ onClose, children }: { onClose: (path: string) => void; children: string }) {
  const { routerPages } = useRouter();
  // Without `preventDefault` the browser would also follow the button's `href`, adding a history
  // entry and leaving this page reachable by Back. The `href` still makes the button a real link,
  // with its address in the browser's own link menu.
  function close(event: MouseEvent) {
    event.preventDefault();
    onClose(routerPages.ConsoleDashboard);
  }
  return (
    <Box sx={{ py: 4, bgcolor: 'background.default' }}>
      <Button variant="text" size="large" fullWidth href={routerPages.ConsoleDashboard} onClick={close}>
        {children}
      </Button>
    </Box>
  );
}

/**
 * The first of the five figures, the total time, spans both columns, which leaves the other four
 * in two full rows. Adding or removing a single figure would leave a gap in the last row. The zero
 * margin removes the browser's default one for `dl`.
 */
const grid = {
  display: 'grid',
  gridTemplateColumns: '1fr 1fr',
  gap: 3,
  m: 0,
  px: 5,
  '& > :first-of-type': { gridColumn: '1 / -1' },
} as const;

/**
 * Kept outside the component, as `grid` is, so the same object serves each card and render.
 */
const card = { py: 5, px: 3, borderRadius: 3, bgcolor: 'grey.50', textAlign: 'center' } as const;

export const ConsoleLiveFinish = createContainer(useConsoleLiveFinish, ConsoleLiveFinishTemplate);
