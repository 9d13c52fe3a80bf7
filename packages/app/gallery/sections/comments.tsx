/*
 * Shows the application's comment components with made-up data. `Comments` joins the real list and
 * the real reply bar: rows, paging, likes and deletions come from `useComments`, and the person
 * being replied to from `useReplyToReply`. Choosing a reply target in the list hands a name to the
 * bar; sending adds the comment to the rows and then clears the target. The remaining examples
 * show single components or states with fixed data.
 */
import Box from '@mui/material/Box';
import FormControlLabel from '@mui/material/FormControlLabel';
import { getDownloadURL, ref } from 'firebase/storage';
import { Layout, Switch } from 'morvel-ui';
import { type ComponentProps, type ReactNode, useEffect, useRef, useState } from 'react';
import { useCurrentUser } from '~/core/auth/useCurrentUser';
import { fileStorage } from '~/core/uploads/fileStorage';
import { CommentItem } from '~/features/comments/shared/CommentItem';
import { CommentListSection } from '~/features/comments/shared/CommentListSection';
import { CommentSkeleton } from '~/features/comments/shared/CommentSkeleton';
import { openReportForm } from '~/features/comments/shared/openReportForm';
import { ReplyInputBar } from '~/features/comments/shared/ReplyInputBar';
import type { CommentFormValues } from '~/features/comments/shared/useCommentForm';
import { useReplyToReply } from '~/features/comments/shared/useReplyToReply';
import { FeedCommentCard } from '~/features/home/GlobalHome/FeedCommentCard';
import { comment, useComments } from '../comments';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { localize, longText } from '../texts';

/** A phone's screen: a list that scrolls, and the composer below it. */
const Screen = ({
  children,
  composer,
}: {
  children: ReactNode;
  /**
   * React keeps `key` out of a component's props, so the type has to add it. `Screen` sets it to
   * the name being replied to: another target mounts a new bar, and state held inside the old one
   * doesn't carry over.
   */
  composer: ComponentProps<typeof ReplyInputBar> & { key?: string };
}) => (
  <Box sx={{ height: 640, border: 1, borderColor: 'grey.100' }}>
    <Layout.ContainerWithFixedBottomItem
      bottomFirst
      BottomItem={<ReplyInputBar {...composer} key={composer.replyToDisplayName} />}
      sx={{ p: 5 }}
    >
      {children}
    </Layout.ContainerWithFixedBottomItem>
  </Box>
);

/**
 * Each use has its own rows and its own failure switch, so adding or deleting in the plain example
 * leaves the inverted one alone.
 */
function Comments({ inverted = false }: { inverted?: boolean }) {
  const { user } = useCurrentUser();
  const userId = user?.uid ?? '';
  // While nobody is signed in, the made-up rows still need an id for the viewer's own comment.
  const source = useComments(userId || 'viewer');
  const { data, onReplyToReply, onRemoveReplyToReply } = useReplyToReply();
  const composer = useRef<{ focus: () => void }>(null);
  // Starts true for the inverted list only. Jumping to the unread comment lowers it, and nothing
  // raises it again until the next mount.
  const [hasUnread, setHasUnread] = useState(inverted);
  const section = useRef<HTMLElement>(null);

  // The newest comment stands last; a screen of its own opens there.
  useEffect(() => {
    // Relies on the section being a direct child of the element that scrolls; with a wrapper
    // between them the position would be set on the wrong element.
    const scroller = section.current?.parentElement;
    // Stops short of the very end: a scroll height of 2000 gives 1100. For a list shorter than 900
    // the result is negative, which the browser takes as 0.
    if (inverted && scroller) scroller.scrollTop = scroller.scrollHeight - 900;
  }, [inverted]);

  async function onReply({ content, resources }: CommentFormValues) {
    const path = resources?.[0]?.tmpPath;
    // Only the first picture is used, and its download address has to be there before the comment
    // is added. Without a picture `path` is undefined and `add` gives the comment no resources.
    await source.add(content, path && (await getDownloadURL(ref(fileStorage(), path))));
    // Comes after the wait on purpose: if `add` rejects, as it does while the failure switch is
    // on, the reply target stays for another try.
    onRemoveReplyToReply();
  }

  return (
    <>
      <FormControlLabel
        control={<Switch checked={source.fails} onChange={(_, checked) => source.setFails(checked)} />}
        label={localize('次のページで失敗', 'Next page fails')}
      />
      <Screen
        composer={{
          ref: composer,
          isReady: true,
          userId,
          onReply,
          visibleImage: true,
          replyToDisplayName: data.replyToDisplayName,
          onRemoveReplyToReply,
        }}
      >
        <CommentListSection
          ref={section}
          type="threads"
          typeId="thread-1"
          user={{ id: userId }}
          comments={source.comments}
          commentCount={source.commentCount}
          hasNextPage={source.hasNextPage}
          onFetchMore={source.onFetchMore}
          showReaction
          inverted={inverted}
          hiddenHeader={inverted}
          unreadIndex={inverted ? 1 : undefined}
          offersUnread={hasUnread}
          onJumpToUnread={() => setHasUnread(false)}
          onLikeOrUnlikeComment={source.like}
          onDeleteComment={source.onDeleteComment}
          onBlockUser={async () => {}}
          onReportUser={(contentId, author, accountId) =>
            openReportForm({ email: user?.email ?? '', contentType: 'thread-comments', contentId, userId: author, accountId })
          }
          onReplyToReply={onReplyToReply}
          onClickReply={() => composer.current?.focus()}
        />
      </Screen>
    </>
  );
}

/**
 * Has a `responder` where the made-up comments have a `commenter`, so `CommentItem` is shown with
 * the other kind of record as well.
 */
const answer = {
  id: 'reply-1',
  responder: { id: 'fan-1', displayName: localize('ファン1', 'Fan 1') },
  content: localize('ポストへの返信', 'An answer to a post'),
  formattedCreatedAt: localize('1分前', 'a minute ago'),
};

/**
 * `InApp` is needed because the parts inside use the session. `comment(5)` is called directly
 * here, without the special cases of `useComments`, so it has the plain text and no link. The
 * casts change only the type for the compiler; the record is passed as it is.
 */
export function Section() {
  return (
    <InApp>
      <Example title="CommentListSection, ReplyInputBar" stacked>
        <Comments />
      </Example>
      <Example title="CommentListSection, inverted" stacked>
        <Comments inverted />
      </Example>
      <Example title="CommentListSection, empty" stacked>
        <CommentListSection comments={{ edges: [] }} hiddenNotice={false} onToggleButtonComment={() => {}} />
      </Example>
      <Example title="CommentListSection, loading" stacked>
        <CommentListSection loading />
      </Example>
      <Example title="CommentItem, PostReply" stacked>
        <CommentItem comment={answer} showReaction onLikeOrUnlikeComment={() => {}} />
      </Example>
      <Example title="FeedCommentCard" stacked>
        <FeedCommentCard comment={comment(5) as ComponentProps<typeof FeedCommentCard>['comment']} likeComment={() => {}} />
        <FeedCommentCard
          comment={comment(1, { content: longText }) as ComponentProps<typeof FeedCommentCard>['comment']}
          fullWidth
        />
      </Example>
      <Example title="CommentSkeleton" stacked>
        <CommentSkeleton />
      </Example>
    </InApp>
  );
}
