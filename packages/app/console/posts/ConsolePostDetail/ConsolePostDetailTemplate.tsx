import Box from '@mui/material/Box';
import { useState } from 'react';
import { Fade } from 'morvel-ui';
import { CommentListSection } from '~/core/comments/CommentListSection';
import { ReplyInputBar } from '~/core/comments/ReplyInputBar';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { PostDetailBody } from '../../../features/artist-community/shared/posts/PostDetailBody';
import { PostDetailSkeleton } from '../../../features/artist-community/shared/posts/PostDetailSkeleton';
import { ConsoleScreenLayout } from '../../shell/ConsoleScreenLayout';
import { useConsolePostDetail } from './useConsolePostDetail';

/** One of the artist's posts, and what fans answer to it. */
export function ConsolePostDetailTemplate({ state, ...actions }: ViewProps<typeof useConsolePostDetail>) {
  const { routerPages } = useRouter();
  const [isReplying, setIsReplying] = useState(true);
  const { failure, post, replies, list, user } = state;

  // Hidden, it keeps what was typed.
  const bar = <div hidden={!isReplying}>{!failure && <ReplyInputBar onReply={actions.onReply} userId={user?.id ?? ''} />}</div>;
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
      <Box sx={{ px: 5, py: 6 }}>
        <CommentListSection
          {...list}
          comments={replies}
          commentCount={post?.replyCount}
          user={user}
          showReaction
          hiddenReply
          onDeleteComment={actions.onDeleteComment}
          onReportUser={actions.onReportUser}
          onBlockUser={actions.onBlockUser}
        />
      </Box>
    </ConsoleScreenLayout>
  );
}

export const ConsolePostDetailContainer = createContainer(useConsolePostDetail, ConsolePostDetailTemplate);
