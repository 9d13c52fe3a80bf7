/*
 * Puts an item's comments and the bar for writing one on a single screen. The two are siblings
 * that meet only here: the hook's state goes to both, and a ref lets a click in the list move the
 * focus to the bar. Replying and dropping the reply target belong to the bar; the remaining
 * actions, `onReplyToReply` among them, go to the list.
 */
import Box from '@mui/material/Box';
import { useRef } from 'react';
import { PageFrame } from '~/core/frame/PageFrame';
import { TabScreen } from '~/core/frame/TabScreen';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { ArtistThemeProvider } from '~/core/theme/ArtistThemeProvider';
import { useTranslator } from '~/locales/useTranslator';
import { CommentListSection } from '../shared/CommentListSection';
import { ReplyInputBar } from '../shared/ReplyInputBar';
import { useItemComment } from './useItemComment';

/** Fans' comments on an item. */
export function ItemCommentView({ state, onReply, onRemoveReplyToReply, ...actions }: ViewProps<typeof useItemComment>) {
  const { t } = useTranslator('itemComment');
  // Stays null until the bar has mounted, hence the optional call in `onClickReply`.
  const composer = useRef<{ focus: () => void }>(null);
  const { failure, itemId, comments, list, user, replyToDisplayName } = state;

  // On a failure the bar is hidden by a prop rather than left out. It counts as ready once the
  // first comments are there.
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
              onClickReply={() => composer.current?.focus()}
            />
          </Box>
        </PageFrame>
      </TabScreen>
    </ArtistThemeProvider>
  );
}

export const ItemCommentContainer = createContainer(useItemComment, ItemCommentView);
