/*
 * Shows a post with its replies and a bar for writing one. The hook supplies the state and the
 * actions; the view adds what belongs to the screen, such as focus, messages and navigation. The
 * post and its replies sit in the same frame, and the post's skeleton gives way to the body with a
 * fade once the post is there.
 */
import { Fade } from 'morvel-ui';
import { useRef } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { useMessage } from '~/core/messages/useMessage';
import { useRouter } from '~/core/router/useRouter';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ReplyInputBar } from '~/features/comments/shared/ReplyInputBar';
import { useTranslator } from '~/locales/useTranslator';
import { PostDetailBody } from '../shared/PostDetailBody';
import { PostDetailSkeleton } from '../shared/PostDetailSkeleton';
import { PostReplies } from '../shared/PostReplies';
import { usePostDetail } from '../shared/usePostDetail';

/** An artist's post and the fans' replies to it. */
export function PostDetailView({ state, ...actions }: ViewProps<typeof usePostDetail>) {
  const { t } = useTranslator('postDetail');
  const { router, routerPages, generatePath } = useRouter();
  const { showMessage } = useMessage();
  // Links the post's reply button to the input bar, which are siblings in the tree: the button
  // focuses the bar through this ref, and does nothing while the bar isn't mounted.
  const composer = useRef<{ focus: () => void }>(null);
  const { failure, post, replies, user } = state;
  // Undefined until the post has loaded with an artist. It serves both as the default way back and
  // as the target after blocking.
  const artistPage = post?.artistId ? generatePath(routerPages.ArtistTop, { artistId: post.artistId }) : undefined;

  // The message and the move to the artist's page wait for the block to succeed. If the action
  // rejects, neither happens and the error passes on to the caller.
  async function blockArtist() {
    await actions.onBlockArtist();
    showMessage(t('blockArtistSuccess'), 'success');
    if (artistPage) router.push(artistPage);
  }

  // The bar is hidden on a failure, and not ready until `replies` is defined. An empty list of
  // replies counts as ready, so the first reply can be written.
  const bar = (
    <ReplyInputBar
      hidden={!!failure}
      ref={composer}
      onReply={actions.onReply}
      isReady={replies !== undefined}
      userId={user?.id ?? ''}
    />
  );
  return (
    <ArtistThemeProvider artistId={post?.artistId ?? undefined}>
      <TabScreen barFirst bar={bar}>
        <PageFrame
          page="PostDetail"
          title={[post?.artist?.displayName]}
          failure={failure}
          header={{ defaultBackPage: artistPage }}
        >
          {post ? (
            <Fade in timeout={225}>
              <PostDetailBody
                post={post}
                userId={user?.id}
                onLike={actions.onLike}
                onReply={() => composer.current?.focus()}
                onReportArtist={actions.onReportArtist}
                onBlockArtist={blockArtist}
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
            onLikeOrUnlikeComment={actions.onLikeOrUnlikeComment}
          />
        </PageFrame>
      </TabScreen>
    </ArtistThemeProvider>
  );
}

export const PostDetailContainer = createContainer(usePostDetail, PostDetailView);
