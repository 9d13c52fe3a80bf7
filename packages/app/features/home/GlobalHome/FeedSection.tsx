/*
 * Renders the feed part of the home: a heading over one list in which posts and comments are
 * mixed. The shape of a node's `data` decides which card it gets, and the two like handlers go
 * from the props straight to the card of the matching kind. The list is also given what to show
 * while loading and when empty.
 */
import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { balancedText } from 'morvel-ui';
import { InfiniteList } from '~/core/widgets/InfiniteList';
import { SectionHeading } from '~/core/widgets/SectionHeading';
import { PostCard } from '~/features/posts/shared/PostCard';
import { PostCardSkeleton } from '~/features/posts/shared/PostCardSkeleton';
import { useTranslator } from '~/locales/useTranslator';
import { FeedCommentCard } from './FeedCommentCard';
import type { useGlobalHome } from './useGlobalHome';

type Home = ReturnType<typeof useGlobalHome>;

interface FeedSectionProps extends Pick<Home['actions'], 'onLikePost' | 'onLikeComment'>, Pick<Home['state'], 'feeds'> {
  /**
   * Tells a feed that is still on its way from one that has arrived empty, since both give the
   * list no nodes.
   */
  loading: boolean;
}

/**
 * The latest from the artists whom the fan follows. Not `memo` with `equal` like the other sections: two functions with the same
 * source are equal to it, so it would keep old handlers.
 */
export function FeedSection({ loading, feeds, onLikePost, onLikeComment }: FeedSectionProps) {
  const { t } = useTranslator('globalHome');
  // `feeds` stays undefined until it has been loaded, hence the fallback to an empty array. The
  // check for `resourceType` also narrows the type: data with that field is a post, and anything
  // else is treated as a comment.
  return (
    <Box component="section">
      <SectionHeading title={t('feedLabel')} />
      <Box sx={{ px: 5 }}>
        <InfiniteList
          loading={loading}
          firstRows={3}
          nodes={(feeds ?? []).map(({ id, data }) =>
            'resourceType' in data ? (
              <PostCard key={id} post={data} fullWidth onLike={onLikePost} />
            ) : (
              <FeedCommentCard key={id} comment={data} fullWidth likeComment={onLikeComment} />
            ),
          )}
          componentProps={{ spacing: 5 }}
          emptyMessage={<HomeSectionMessage message={t('feedEmptyMessage')} />}
          loadingComponent={
            <Stack spacing={5}>
              <PostCardSkeleton fullWidth />
              <PostCardSkeleton fullWidth />
              <PostCardSkeleton fullWidth />
            </Stack>
          }
        />
      </Box>
    </Box>
  );
}

/**
 * `pre-line` keeps the line breaks of a translated message.
 */
const HomeSectionMessage = ({ message }: { message: string }) => (
  <Typography color="textSecondary" sx={{ py: 6, textAlign: 'center', whiteSpace: 'pre-line', ...balancedText }}>
    {message}
  </Typography>
);
