/*
 * Lays out a thread as a screen: a header with the name and the notification switch, the comments,
 * and the reply bar. Data comes from `useArtistThreadDetail` in `state`, and what the fan does
 * goes back through `actions`. Pressing the name opens a bottom sheet with the thread's details
 * and menu. The scroll area is shared by ref with `useJumpButton`, which decides from it whether
 * the list offers the jump to unread comments.
 */
import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import { useRef, useState } from 'react';
import { AppHeader } from '~/core/frame/AppHeader';
import { BaseLayout, type ScrollArea } from '~/core/frame/BaseLayout';
import { PageMeta } from '~/core/frame/PageMeta';
import { TabScreen } from '~/core/frame/TabScreen';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { BottomSheet } from '~/core/widgets/BottomSheet';
import { CommentListSection } from '~/features/comments/shared/CommentListSection';
import { ReplyInputBar } from '~/features/comments/shared/ReplyInputBar';
import { useTranslator } from '~/locales/useTranslator';
import { NotificationSwitch } from './NotificationSwitch';
import { ThreadHeaderTitle } from './ThreadHeaderTitle';
import { ThreadInfo } from './ThreadInfo';
import { useArtistThreadDetail } from './useArtistThreadDetail';
import { useJumpButton } from './useJumpButton';

/** A thread as a chat: the newest comment comes last, above the composer. */
export function ArtistThreadDetailView({ state, ...actions }: ViewProps<typeof useArtistThreadDetail>) {
  const { t } = useTranslator('threadDetail');
  const { routerNames } = useRouter();
  const { failure, thread, threadId, comments, user } = state;
  // Kept here because the header opens the sheet, while the sheet closes itself through its close
  // button or `onClose`.
  const [infoOpen, setInfoOpen] = useState(false);
  // Filled once `BaseLayout` has mounted. `useJumpButton` reads it in effects, not while
  // rendering, when it may still be null.
  const area = useRef<ScrollArea>(null);
  // Lets a press on reply in the comment list move the focus to the composer, which is outside of
  // that list.
  const composer = useRef<{ focus: () => void }>(null);
  const jump = useJumpButton(area, state.hasUnread);

  // Not ready until there are comments, and hidden on a failure, when there is nothing to reply
  // to. The user id falls back to an empty string while there is no user.
  const bar = (
    <ReplyInputBar
      hidden={!!failure}
      ref={composer}
      onReply={actions.onReply}
      isReady={!!comments}
      userId={user?.id ?? ''}
      visibleImage
      replyToDisplayName={state.replyToDisplayName}
      onRemoveReplyToReply={actions.onRemoveReplyToReply}
    />
  );
  // Until the thread is there, the header has neither title nor switch, the page title is the
  // route's name, and the sheet isn't mounted. The sheet opens at two thirds, the middle one of
  // its breakpoints, so `initialBreakpoint` has to stay one of the values in that list.
  return (
    <ArtistThemeProvider artistId={thread?.artistId ?? undefined}>
      <TabScreen barFirst bar={bar}>
        <BaseLayout
          ref={area}
          isFullScreen
          margin
          showScrollBar
          scrollFromBottom
          failure={failure}
          header={{
            back: true,
            defaultBackPage: state.defaultBackPage,
            title: thread && <ThreadHeaderTitle name={thread.name} onClick={() => setInfoOpen(true)} />,
            right: thread && (
              <NotificationSwitch isOn={thread.isAllowNotification ?? false} onClick={actions.onUpdateArtistThreadMuteStatus} />
            ),
          }}
        >
          <PageMeta title={thread?.name ?? routerNames.ArtistThreadDetail} />
          <Box sx={{ py: 5 }}>
            <CommentListSection
              {...state.list}
              type="threads"
              typeId={threadId}
              rootCollectionId={threadId}
              comments={comments}
              commentCount={thread?.commentCount}
              user={user && { id: user.id }}
              hiddenHeader
              inverted
              showReaction
              unreadIndex={state.unreadIndex}
              offersUnread={jump.isOffered}
              onJumpToUnread={jump.onJump}
              onDeleteComment={actions.onDeleteComment}
              onReportUser={actions.onReportUser}
              onBlockUser={actions.onBlockUser}
              onLikeOrUnlikeComment={actions.onLikeOrUnlikeComment}
              onReplyToReply={actions.onReplyToReply}
              onClickReply={() => composer.current?.focus()}
            />
          </Box>
        </BaseLayout>
      </TabScreen>
      {thread && (
        <BottomSheet
          name={t('communityDetail')}
          open={infoOpen}
          onClose={() => setInfoOpen(false)}
          breakpoints={[0, 2 / 3, 1]}
          initialBreakpoint={2 / 3}
          handle
        >
          <AppHeader
            sx={{ pt: 4 }}
            title={t('communityDetail')}
            right={<IconButton.Close edge="end" onClick={() => setInfoOpen(false)} />}
          />
          <ThreadInfo
            thread={thread}
            userId={user?.id}
            onLikeOrUnlike={actions.onLikeOrUnlike}
            onReportAuthor={actions.onReportAuthor}
            onBlockAuthor={actions.onBlockAuthor}
            onDeleteThread={actions.onDeleteThread}
          />
        </BottomSheet>
      )}
    </ArtistThemeProvider>
  );
}

export const ArtistThreadDetailContainer = createContainer(useArtistThreadDetail, ArtistThreadDetailView);
