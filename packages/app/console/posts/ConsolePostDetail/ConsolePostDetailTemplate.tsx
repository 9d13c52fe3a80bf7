/*
 * Shows one post with its replies and a bar for writing a reply. The state of
 * `useConsolePostDetail` feeds all three, and its actions go to the part that triggers them. A
 * skeleton takes the post's place until it is there, while the replies get the whole state and are
 * rendered either way.
 */
import { Fade } from 'morvel-ui';
import { useState } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ReplyInputBar } from '~/features/comments/shared/ReplyInputBar';
import { PostDetailBody } from '~/features/posts/shared/PostDetailBody';
import { PostDetailSkeleton } from '~/features/posts/shared/PostDetailSkeleton';
import { PostReplies } from '~/features/posts/shared/PostReplies';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { useConsolePostDetail } from './useConsolePostDetail';

/** One of the artist's posts, with the fans' replies. */
export function ConsolePostDetailTemplate({ state, ...actions }: ViewProps<typeof useConsolePostDetail>) {
  const { routerPages } = useRouter();
  // The bar is open at first; the reply action of the post's body toggles it.
  const [isReplying, setIsReplying] = useState(true);
  const { failure, post, replies, user } = state;

  // `hidden` is set instead of leaving the element out, so toggling doesn't by itself unmount the
  // bar and lose its state. Replies that are undefined make it not ready, whereas an empty list
  // counts as ready.
  const bar = (
    <ReplyInputBar
      hidden={!isReplying || !!failure}
      onReply={actions.onReply}
      isReady={replies !== undefined}
      userId={user?.id ?? ''}
    />
  );
  return (
    <ConsoleScreenLayout
      page="ConsolePostDetail"
      bar={bar}
      failure={failure}
      header={{ defaultBackPage: routerPages.ConsolePost }}
    >
      {post ? (
        <Fade in timeout={225}>
          <PostDetailBody
            post={post}
            userId={user?.id}
            isConsole
            onLike={actions.onLike}
            onReply={() => setIsReplying((shown) => !shown)}
            onDeletePost={actions.onDeletePost}
          />
        </Fade>
      ) : (
        <PostDetailSkeleton />
      )}
      <PostReplies
        state={state}
        onDeleteComment={actions.onDeleteComment}
        onReportUser={actions.onReportUser}
        onBlockUser={actions.onBlockUser}
      />
    </ConsoleScreenLayout>
  );
}

export const ConsolePostDetailContainer = createContainer(useConsolePostDetail, ConsolePostDetailTemplate);
