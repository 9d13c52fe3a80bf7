/*
 * Draws one message as an article: its writer with a link to the profile, the text and the date.
 * The article carries the message's id as its DOM id, so ids must be unique on the page. Memo
 * compares the message by reference: a new object with the same content is rendered again.
 */
import Avatar from '@mui/material/Avatar';
import Box from '@mui/material/Box';
import Divider from '@mui/material/Divider';
import Typography from '@mui/material/Typography';
import { TextLink } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';

interface TradeMessageRowProps {
  message: {
    id: string;
    /**
     * Null for a deleted account: the row then has neither link, name nor label, but still shows
     * its text and date.
     */
    commenter: { id: string; displayName?: string | null; avatar?: { smallUri?: string | null } | null } | null;
    /**
     * Plain text. Its line breaks are kept by pre-wrap, and long words are broken so that they
     * can't widen the row.
     */
    content?: string | null;
    formattedCreatedAt?: string | null;
  };
}

/** What one party wrote to the other. Memoized for long lists: rendered again only when it changes. */
export const TradeMessageRow = memo(function TradeMessageRow({ message }: TradeMessageRowProps) {
  const { routerPages, generatePath } = useRouter();
  const { id, commenter, content, formattedCreatedAt } = message;
  return (
    <Box component="article" id={id} aria-label={commenter?.displayName ?? undefined}>
      <Box sx={{ px: 5, py: 4 }}>
        <TextLink
          // A deleted account has no profile.
          href={commenter ? generatePath(routerPages.UserProfile, { userId: commenter.id }) : undefined}
          sx={{ display: 'flex', alignItems: 'center', gap: 3, mb: 2, color: 'text.secondary' }}
        >
          <Avatar src={commenter?.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
          <Typography variant="body2" component="span" noWrap color="inherit">
            {commenter?.displayName}
          </Typography>
        </TextLink>
        <Typography sx={{ whiteSpace: 'pre-wrap', overflowWrap: 'anywhere' }}>{content}</Typography>
        <Typography variant="caption" component="p" sx={{ textAlign: 'right', color: 'text.secondary' }}>
          {formattedCreatedAt}
        </Typography>
      </Box>
      <Divider sx={{ mx: 5 }} />
    </Box>
  );
});
