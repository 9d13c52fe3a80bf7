/*
 * Lays out the mission page from the state and actions of `useMissionDetail`. It fills in stages:
 * skeletons until a mission is known, then summary and reward from data that may still be partial,
 * and the answer section once the mission is whole. The comment list comes last, and its callbacks
 * open or focus the reply bar, which sits outside the page frame in the screen's bar. One flag and
 * one ref in the view control that bar.
 */
import Divider from '@mui/material/Divider';
import Stack from '@mui/material/Stack';
import { Activity, useRef, useState } from 'react';
import { flushSync } from 'react-dom';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { RetryPrompt } from '~/core/widgets/RetryPrompt';
import { CommentListSection } from '~/features/comments/shared/CommentListSection';
import { ReplyInputBar } from '~/features/comments/shared/ReplyInputBar';
import type { ReplyTarget } from '~/features/comments/shared/types';
import { useCommentDraft } from '~/features/comments/shared/useCommentDraft';
import { MissionAnswerSection, MissionAnswerSkeleton } from './MissionAnswerSection';
import { MissionResultModal } from './MissionResultModal';
import { MissionRewardAccordion, MissionRewardSkeleton } from './MissionRewardAccordion';
import { MissionSummarySection, MissionSummarySkeleton } from './MissionSummarySection';
import { useMissionDetail } from './useMissionDetail';

const { applicationType, modules } = EnvironmentConfig;

/** One mission: what it is about and what it gives, the answer, and what fans say about it. */
export function MissionDetailView({ state, ...actions }: ViewProps<typeof useMissionDetail>) {
  // `failure` goes to the page frame, while `failed` replaces only the answer part with a retry
  // prompt, so a summary that is already known stays on screen.
  const { mission, isWhole, failure, failed, user, comments, list, replyToDisplayName } = state;
  const { routerPages, generatePath } = useRouter();
  // Null while no input bar is attached, hence the optional call in `focusComposer`.
  const composer = useRef<{ focus: () => void }>(null);
  // Starts open if a draft exists, so that its text is seen. Only the value at the first render
  // counts: a later change of the draft neither opens nor closes the bar.
  const [composing, setComposing] = useState(!!useCommentDraft().draft);
  const artistId = mission?.artist?.id;

  const focusComposer = () => composer.current?.focus();

  function toggleComposer() {
    // An ordinary state update would be rendered only after this handler, and the focus call below
    // would then meet an input that is still hidden. When the bar closes, that call has nothing
    // visible to focus.
    flushSync(() => setComposing(!composing));
    focusComposer();
  }

  // Sets the flag instead of toggling it: a reply begun while the bar is open must not close it.
  function replyToComment(target: ReplyTarget) {
    // First: the next line renders synchronously, and the composer must be visible by then to take the focus.
    setComposing(true);
    actions.onReplyToReply(target);
  }

  // Not every build of one artist has the page of events, and guests can't see it.
  const hasEvents = applicationType === 'standalone' && modules.event && !!user;
  // Has no path until the artist is known. A signed-in fan in a standalone build with the event
  // module then goes back to the mission tab of the events page; a guest in the same build goes to
  // the artist's missions.
  const defaultBackPage =
    artistId &&
    (hasEvents
      ? generatePath(routerPages.GlobalEvents, { tab: 'mission' })
      : generatePath(routerPages.ArtistMissions, { artistId }));

  // `failed` is tested before the mission, so a failed load ends in the retry prompt and not in a
  // lasting skeleton. Comments are left out only if loading failed and none are known. On the
  // comment list, `onReplyToReply` must stay after the spread of `actions`: it replaces the hook's
  // own callback, which doesn't open the bar.
  return (
    <ArtistThemeProvider artistId={artistId}>
      <TabScreen
        barFirst
        bar={
          // Hidden, not unmounted: what was typed is still there when it opens again, also to reply to another comment.
          <Activity mode={composing ? 'visible' : 'hidden'}>
            <ReplyInputBar
              ref={composer}
              userId={user?.id}
              visibleImage
              replyToDisplayName={replyToDisplayName}
              onReply={actions.onReply}
              isReady={!!comments}
              onRemoveReplyToReply={actions.onRemoveReplyToReply}
            />
          </Activity>
        }
      >
        <PageFrame
          page="MissionDetail"
          title={[mission?.title]}
          margin
          failure={failure}
          header={{ title: mission?.title ?? '', defaultBackPage }}
        >
          <Stack spacing={6} sx={{ py: 4 }}>
            {mission ? (
              <>
                <MissionSummarySection mission={mission} />
                <MissionRewardAccordion reward={mission.reward} />
              </>
            ) : (
              <>
                <MissionSummarySkeleton />
                <MissionRewardSkeleton />
              </>
            )}
            {failed ? (
              <RetryPrompt />
            ) : mission && isWhole ? (
              <MissionAnswerSection state={state} mission={mission} {...actions} />
            ) : (
              <MissionAnswerSkeleton />
            )}
            {(comments || !failed) && (
              <>
                <Divider />
                <CommentListSection
                  {...list}
                  {...actions}
                  type="missions"
                  typeId={mission?.id}
                  showReaction
                  user={user}
                  comments={comments}
                  commentCount={mission?.commentCount}
                  onToggleButtonComment={toggleComposer}
                  onReplyToReply={replyToComment}
                  onClickReply={focusComposer}
                />
              </>
            )}
          </Stack>
          <MissionResultModal {...state} missionType={mission?.type} onCloseModal={actions.onCloseModal} />
        </PageFrame>
      </TabScreen>
    </ArtistThemeProvider>
  );
}

/**
 * The view gets the hook's `state` as one prop and each action as a prop of its own.
 */
export const MissionDetailContainer = createContainer(useMissionDetail, MissionDetailView);
