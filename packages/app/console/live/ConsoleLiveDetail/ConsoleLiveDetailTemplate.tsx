/*
 * Draws the artist's screen during a broadcast: the video or avatar as the stage, with the control
 * bar, the comments and the share button over it. What it shows and does comes from
 * `useConsoleLiveDetail`, which `createContainer` joins to this template.
 */
import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import { LiveStage } from '~/console/live/shared/LiveStage';
import { PageLayout } from '~/core/frame/PageLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { LiveCommentList } from '~/features/live/shared/widgets/LiveCommentList';
import { StageOverlay } from '~/features/live/shared/widgets/StageOverlay';
import { BroadcastControlBar } from './BroadcastControlBar';
import { useConsoleLiveDetail } from './useConsoleLiveDetail';

/**
 * State and actions are spread into `BroadcastControlBar`, so the names returned by the hook have
 * to match that component's props. `showComment` hides only the comment list: the gifts in the bar
 * are filtered from the same comments regardless of it.
 */
export function ConsoleLiveDetailTemplate({ state, ...actions }: ViewProps<typeof useConsoleLiveDetail>) {
  const { routerNames } = useRouter();
  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <SafeAreaContainer>
        <PageLayout disabledScroll>
          <PageMeta title={routerNames.LiveDetail} />
          <LiveStage avatar={state.artist?.avatar?.uri} playingVideo={state.playingVideo}>
            <StageOverlay top={<BroadcastControlBar {...state} {...actions} />}>
              <Stack direction="row" spacing={3} sx={{ alignItems: 'flex-end' }}>
                <Stack sx={{ flex: 1, minWidth: 0 }}>
                  {state.showComment && <LiveCommentList comments={state.comments} isCrowd={state.isCrowd} />}
                </Stack>
                <IconButton.Share color="white" onClick={actions.onShare} />
              </Stack>
            </StageOverlay>
          </LiveStage>
        </PageLayout>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

/**
 * The template is exported as well, and takes its state and actions purely as props.
 */
export const ConsoleLiveDetail = createContainer(useConsoleLiveDetail, ConsoleLiveDetailTemplate);
