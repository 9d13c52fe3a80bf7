/*
 * Lays out one comment, its replies and the composer for answering it. `createContainer` joins
 * this view to `useReplyDetail`, whose state fills the page and whose actions are split here:
 * `onReply` goes to the composer, the rest to the comment and its replies. The composer is passed
 * to `TabScreen` apart from the page content, so it is there before the comment has loaded.
 */
import Stack from '@mui/material/Stack';
import { useRef } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { CommentItem } from '../shared/CommentItem';
import { CommentListSection } from '../shared/CommentListSection';
import { ReplyInputBar } from '../shared/ReplyInputBar';
import { useReplyDetail } from './useReplyDetail';

/** A comment on a thread, an item or a mission, and its replies, with the newest last. */
export function ReplyDetailView({ state, onReply, ...actions }: ViewProps<typeof useReplyDetail>) {
  const { t } = useTranslator();
  const { failure, comment, replies, list, user, rootCollectionId } = state;
  // `ReplyInputBar` fills this with a handle that has only `focus`. The reply button of the
  // comment above the list calls it; the replies get `hiddenReply` and have no such button.
  const composer = useRef<{ focus: () => void }>(null);

  // A logged-in reader can't send until the comment is there, because the account that the reply
  // is addressed to is read from it.
  const bar = (
    <ReplyInputBar
      hidden={!!failure}
      ref={composer}
      onReply={onReply}
      isReady={!!comment}
      userId={user?.id ?? ''}
      visibleImage
      replyToDisplayName={comment?.commenter?.displayName}
    />
  );
  // Common to the comment and the list, so that a like made in either carries the same
  // `rootCollectionId`.
  const row = { ...actions, rootCollectionId, showReaction: true };
  return (
    <ArtistThemeProvider artistId={state.artistId || undefined}>
      <TabScreen barFirst bar={bar}>
        <PageFrame page="ReplyDetail" margin scrollFromBottom failure={failure} header={{ title: t('reply') }}>
          {comment && (
            <Stack spacing={5} sx={{ py: 5 }}>
              <CommentItem
                {...row}
                comment={comment}
                divider
                userId={user?.id ?? ''}
                onClickReply={() => composer.current?.focus()}
              />
              <CommentListSection
                {...row}
                {...list}
                comments={replies}
                commentCount={comment.replyCount}
                user={user}
                hiddenHeader
                hiddenReply
                inverted
              />
            </Stack>
          )}
        </PageFrame>
      </TabScreen>
    </ArtistThemeProvider>
  );
}

export const ReplyDetailContainer = createContainer(useReplyDetail, ReplyDetailView);
