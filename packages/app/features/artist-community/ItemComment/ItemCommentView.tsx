/*
 * Puts the comments on an item and the bar for writing one on the same screen, in the theme of the
 * item's artist. The two are siblings, so a click on reply in the list reaches the bar through a
 * shared ref. Of the actions, the two that concern writing go to the bar and all the others to the
 * list.
 */
import Box from '@mui/material/Box';
import { useRef } from 'react';
import { CommentListSection } from '~/core/comments/CommentListSection';
import { ReplyInputBar } from '~/core/comments/ReplyInputBar';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { ItemViewer } from '~/features/items/shared/media/ItemViewer';
import { useTranslator } from '~/locales/useTranslator';
import { useItemComment } from './useItemComment';

/** What fans say about an item. */
export function ItemCommentView({ state, onReply, onRemoveReplyToReply, ...actions }: ViewProps<typeof useItemComment>) {
  const { t } = useTranslator('itemComment');
  // Null until the bar has mounted, hence the optional call in onClickReply.
  const composer = useRef<{ focus: () => void }>(null);
  const { failure, itemId, comments, list, user, replyToDisplayName } = state;

  // The bar is hidden on a failure and gets isReady only once the comments are known; an empty
  // list of comments counts as known.
  const bar = (
    <ReplyInputBar
      hidden={!!failure}
      ref={composer}
      onReply={onReply}
      isReady={!!comments}
      userId={user?.id ?? ''}
      visibleImage
      replyToDisplayName={replyToDisplayName}
      onRemoveReplyToReply={onRemoveReplyToReply}
    />
  );
  // An empty artistId is passed as undefined, so the theme provider sees no id instead of an empty
  // one.
  return (
    <ArtistThemeProvider artistId={state.artistId || undefined}>
      <TabScreen barFirst bar={bar}>
        <PageFrame page="ItemComment" margin failure={failure} header={{ title: t('title') }}>
          <Box sx={{ py: 5 }}>
            <CommentListSection
              {...actions}
              {...list}
              type="items"
              typeId={itemId}
              comments={comments}
              user={user}
              hiddenHeader
              showReaction
              ItemViewer={ItemViewer}
              onClickReply={() => composer.current?.focus()}
            />
          </Box>
        </PageFrame>
      </TabScreen>
    </ArtistThemeProvider>
  );
}

export const ItemCommentContainer = createContainer(useItemComment, ItemCommentView);
