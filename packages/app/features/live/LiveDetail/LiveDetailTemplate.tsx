/*
 * Lays out the screen on which a fan watches a live stream, and connects it to `useLiveDetail`.
 * The hook supplies the data and the actions, while the template itself remembers which sheet is
 * open and which comment was picked. The stage stacks its layers: the box for the video, the panel
 * that covers it while there is no picture, then the panes with the top bar, the comments and the
 * input. When the stream ends, the video box and the panes go away and both point sheets close,
 * which leaves the panel with its own close button.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { ScreenReaderHeading } from '~/core/frame/ScreenReaderHeading';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { PointChargeSheet } from '~/features/wallet/shared/PointChargeSheet';
import { useTranslator } from '~/locales/useTranslator';
import { liveVideoContainerId } from '../shared/channel/liveChannelClient';
import type { LiveComment } from '../shared/stream/comments';
import { LiveCommentList } from '../shared/widgets/LiveCommentList';
import { StageOverlay, stage } from '../shared/widgets/StageOverlay';
import { LiveCommentBar } from './LiveCommentBar';
import { LiveCommentMenu } from './LiveCommentMenu';
import { LiveGuidelineNotice } from './LiveGuidelineNotice';
import { LiveMembersOnlyModal } from './LiveMembersOnlyModal';
import { LiveTopBar } from './LiveTopBar';
import { OverlayPanes } from './OverlayPanes';
import { SendPointSheet } from './SendPointSheet';
import { freeRoom, StandInPanel } from './StandInPanel';
import { useLiveDetail } from './useLiveDetail';

/**
 * The video box is there as long as the stream hasn't ended, even while the panel covers it. It
 * carries the id that the channel's module exports, so the element exists before `playingVideo`
 * turns true.
 */
export function LiveDetailTemplate({ state, ...actions }: ViewProps<typeof useLiveDetail>) {
  const { artist, isEnded, isOwn, playingVideo, showMemberOnlyModal, point, isCardRegistered } = state;
  const { t } = useTranslator('liveDetail');
  // Combined with `!isEnded` below, so the end of the stream closes the sheet without this being
  // reset.
  const [giftsOpen, setGiftsOpen] = useState(false);
  // Set from within the gift sheet, whose own flag stays true. Closing the charge sheet therefore
  // leaves the gift sheet open.
  const [chargeOpen, setChargeOpen] = useState(false);
  // Holds the comment itself and not its place in the list, so the menu keeps acting on the same
  // one when new comments move the rows. Setting it to undefined closes the menu.
  const [selected, setSelected] = useState<LiveComment>();

  // The comments and the input depend on `showMemberOnlyModal`, not on whether the dialog is still
  // on the screen. They stay hidden after a fan without access has dismissed it, while the top bar
  // remains, so that the screen can be left.
  return (
    <PageFrame page="LiveDetail" disabledScroll>
      {artist && <ScreenReaderHeading>{t('ogpTitle', { displayName: artist.displayName })}</ScreenReaderHeading>}
      <Box sx={stage}>
        {!isEnded && <Box id={liveVideoContainerId} sx={{ position: 'absolute', inset: 0 }} />}
        {(!playingVideo || isEnded) && (
          <StandInPanel artist={artist} isEnded={isEnded} isOwn={isOwn} onClose={actions.onLeaveChannel} />
        )}
        {!isEnded && (
          <OverlayPanes>
            <StageOverlay top={<LiveTopBar {...state} {...actions} />}>
              {!showMemberOnlyModal && (
                <Stack spacing={3} sx={{ minHeight: 0 }}>
                  <LiveCommentList
                    {...state.commentList}
                    comments={state.comments}
                    isCrowd={state.isCrowd}
                    onSelect={setSelected}
                    isSelectable={state.isReportable}
                  />
                  <LiveGuidelineNotice />
                  <LiveCommentBar {...actions} onOpenGifts={state.canGive ? () => setGiftsOpen(true) : undefined} />
                </Stack>
              )}
            </StageOverlay>
          </OverlayPanes>
        )}
        {state.isVideoBlocked && <IconButton.VideoPlay onClick={actions.onStartVideo} sx={playButton} />}
      </Box>
      <SendPointSheet
        open={giftsOpen && !isEnded}
        onClose={() => setGiftsOpen(false)}
        displayName={artist?.displayName ?? ''}
        point={point}
        isCardRegistered={isCardRegistered}
        onSubmit={actions.onSendPoint}
        onOpenPointCharge={() => setChargeOpen(true)}
      />
      <PointChargeSheet
        open={chargeOpen && !isEnded}
        onClose={() => setChargeOpen(false)}
        point={point}
        purchasablePrepaidPoints={state.purchasablePrepaidPoints}
        isCardRegistered={isCardRegistered}
        buyPoints={state.buyPoints}
      />
      <LiveCommentMenu
        comment={selected}
        onClose={() => setSelected(undefined)}
        onReport={actions.onReport}
        onBlock={actions.onBlock}
      />
      <LiveMembersOnlyModal open={showMemberOnlyModal} artist={artist} />
    </PageFrame>
  );
}

/** Above the panes, which are swiped away. */
const playButton = {
  ...freeRoom,
  position: 'absolute',
  insetInline: 0,
  zIndex: 1,
  width: 72,
  height: 72,
  m: 'auto',
  svg: { fontSize: 40, color: 'white' },
} as const;

/**
 * The hook returns `state` and `actions` as two objects, but the template gets the actions as
 * props next to `state`. An action must therefore not be named `state`.
 */
export const LiveDetail = createContainer(useLiveDetail, LiveDetailTemplate);
