/*
 * Draws the screen on which the artist prepares a stream: a camera preview as the stage, with
 * device buttons, a button for the options and one for starting. The options open in a sheet whose
 * form reports back through `onSave`. If the hook finds a stream that is still running, a dialog
 * covers the screen and offers to return to that stream or stop it. Apart from whether the sheet
 * is open, state and actions come from `useConsoleLiveSetting`.
 */
import ButtonBase from '@mui/material/ButtonBase';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, IconButton, Icons, InformationModal } from 'morvel-ui';
import { useState } from 'react';
import { DeviceButtons } from '~/console/live/shared/DeviceButtons';
import { LiveStage } from '~/console/live/shared/LiveStage';
import { PageLayout } from '~/core/frame/PageLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { SafeAreaContainer } from '~/core/frame/SafeAreaContainer';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { BottomSheet } from '~/core/widgets/BottomSheet';
import { topShade } from '~/features/live/shared/widgets/StageOverlay';
import { useTranslator } from '~/locales/useTranslator';
import { LiveSettingsForm } from './LiveSettingsForm';
import { useConsoleLiveSetting } from './useConsoleLiveSetting';

/**
 * State and actions are spread into `DeviceButtons`, so the names in the hook have to match that
 * component's props.
 */
export function ConsoleLiveSettingTemplate({ state, ...actions }: ViewProps<typeof useConsoleLiveSetting>) {
  const { t } = useTranslator('consoleLiveSetting');
  const { router, routerNames } = useRouter();
  // Also decides the height of the control bar in the stack: the theme's `tooltip` level lies
  // above its modals, while 1 suffices over the stage.
  const [choosesOptions, setChoosesOptions] = useState(false);
  const closeOptions = () => setChoosesOptions(false);

  return (
    <ArtistThemeProvider artistId={state.artistId}>
      <SafeAreaContainer>
        <PageLayout disabledScroll>
          <PageMeta title={routerNames.ConsoleLiveSetting} />
          <LiveStage avatar={state.artist?.avatar?.uri} playingVideo={state.playingVideo}>
            {/* Stays above the options' sheet, so that the camera can be switched while the sheet is open. */}
            <Stack direction="row" sx={{ ...controlBar, zIndex: choosesOptions ? 'tooltip' : 1 }}>
              <DeviceButtons {...state} {...actions} />
              <IconButton.Close color="white" onClick={() => router.goBack()} />
            </Stack>
            <ButtonBase onClick={() => setChoosesOptions(true)} sx={optionsButton}>
              <Icons.Setting color="inherit" />
              <Typography variant="caption" component="span" color="inherit">
                {t('liveSettings')}
              </Typography>
            </ButtonBase>
            <Stack spacing={4} sx={startArea}>
              <Typography variant="caption" component="p" color="inherit" sx={limit}>
                {t('liveLimitTmpMessage')}
              </Typography>
              <Button size="large" loading={state.creating} onClick={actions.onStartLiveStream} sx={{ minWidth: 160 }}>
                {t('liveStart')}
              </Button>
            </Stack>
          </LiveStage>
          <BottomSheet
            name={t('liveSettings')}
            open={choosesOptions}
            onClose={closeOptions}
            breakpoints={[0, 0.5]}
            initialBreakpoint={0.5}
          >
            <LiveSettingsForm
              savedSettings={state.savedSettings}
              isConnectedTwitter={state.isConnectedTwitter}
              onConnectTwitter={actions.onConnectTwitter}
              onSave={(options) => {
                // The sheet closes right after this call, without waiting for a result.
                // `LiveSettingsForm` calls `onSave` only with options that have passed its schema.
                actions.onSaveSettings(options);
                closeOptions();
              }}
            />
          </BottomSheet>
          {/* Without `onClose`: a tap beside the dialog must not end the stream. Back leaves the page. */}
          <InformationModal
            open={!!state.currentLive}
            title={
              <Typography variant="h5" component="h2" sx={{ pb: 7, whiteSpace: 'pre-line' }}>
                {t('currentLiveModalText')}
              </Typography>
            }
            buttons={
              <>
                <Button
                  size="large"
                  loading={state.endingLiveStream || state.restarting}
                  onClick={actions.onRestartStream}
                  sx={{ minWidth: 212 }}
                >
                  {t('gotoCurrentLive')}
                </Button>
                <Button variant="text" color="primary" onClick={actions.onStopStream}>
                  {t('stopStream')}
                </Button>
              </>
            }
          />
        </PageLayout>
      </SafeAreaContainer>
    </ArtistThemeProvider>
  );
}

/**
 * Lies across the top of the stage. `topShade` comes last, so it wins wherever both set the same
 * property. The `zIndex` is added where the bar is rendered, since it depends on the sheet.
 */
const controlBar = {
  position: 'absolute',
  insetInline: 0,
  top: 0,
  alignItems: 'center',
  justifyContent: 'flex-end',
  height: 80,
  px: 2,
  ...topShade,
} as const;

/**
 * Stacks the icon above its label in the lower left corner. The shadow is a filter, so it follows
 * the outlines of icon and letters rather than the button's box, and keeps them legible over a
 * bright video.
 */
const optionsButton = {
  position: 'absolute',
  left: 8,
  bottom: 24,
  flexDirection: 'column',
  gap: 1,
  width: 80,
  py: 2,
  textAlign: 'center',
  borderRadius: 2,
  filter: 'drop-shadow(0 0 3px rgb(0 0 0 / 60%))',
} as const;

/**
 * Spans the full width to centre its content, and so lies over part of the options button in the
 * corner. Letting pointer events through keeps that button tappable; the start button has to
 * switch them on again for itself, as it would otherwise inherit `none`.
 */
const startArea = {
  position: 'absolute',
  insetInline: 0,
  bottom: 32,
  alignItems: 'center',
  pointerEvents: 'none',
  '& button': { pointerEvents: 'auto' },
} as const;

/**
 * The dark, half transparent ground keeps the text legible over any video, and `pre-line` keeps
 * the line breaks of the translation.
 */
const limit = {
  px: 4,
  py: 2,
  borderRadius: 4,
  bgcolor: 'rgb(0 0 0 / 50%)',
  textAlign: 'center',
  whiteSpace: 'pre-line',
} as const;

/**
 * Only this joined component runs the hook; the template alone can be rendered with any given
 * state.
 */
export const ConsoleLiveSetting = createContainer(useConsoleLiveSetting, ConsoleLiveSettingTemplate);
