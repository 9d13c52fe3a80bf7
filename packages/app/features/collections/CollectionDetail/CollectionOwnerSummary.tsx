/*
 * Shows who owns the collection, as a link to their profile, beside the number they own and above
 * a progress bar. It takes its numbers straight from the collection and can't tell a count that is
 * still loading from a real zero, as both appear as 0. `isProgressKnown` from
 * `useCollectionDetail` makes that difference.
 */
import Avatar from '@mui/material/Avatar';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { TextLink } from 'morvel-ui';
import { useRouter } from '~/core/router/useRouter';
import { CountProgressBar } from '~/core/widgets/CountProgressBar';
import { useTranslator } from '~/locales/useTranslator';
import type { CollectionDetailQuery } from './CollectionDetail.generated';
import type { PartialCollection } from './useCollectionDetail';

interface CollectionOwnerSummaryProps {
  user: NonNullable<CollectionDetailQuery['user']>;
  collection: PartialCollection;
}

/** The collection's owner, and how much of it they have. */
export function CollectionOwnerSummary({ user, collection }: CollectionOwnerSummaryProps) {
  const { t } = useTranslator('collectionDetail');
  const { routerPages, generatePath } = useRouter();
  // The caption and the bar use separate counts: with a `totalOwnedCount` of 5, a
  // `totalOwnedItemCount` of 3 and an `itemCount` of 9, the caption says 5 and the bar gets 3 of
  // 9.
  const { userCollection, itemCount } = collection;
  return (
    <Stack spacing={3} sx={{ px: 5, pb: 2 }}>
      <Stack direction="row" spacing={4} sx={{ alignItems: 'center', justifyContent: 'space-between' }}>
        <TextLink href={generatePath(routerPages.UserProfile, { userId: user.id })} color="text.primary" sx={{ minWidth: 0 }}>
          <Stack direction="row" spacing={2} sx={{ alignItems: 'center' }}>
            <Avatar src={user.avatar?.smallUri ?? undefined} alt="" sx={{ width: 28, height: 28 }} />
            <Typography noWrap>{user.displayName}</Typography>
          </Stack>
        </TextLink>
        <Typography variant="caption" sx={{ flexShrink: 0 }}>
          {t('numberOfOwned', { number: userCollection?.totalOwnedCount ?? 0 })}
        </Typography>
      </Stack>
      <CountProgressBar itemCount={userCollection?.totalOwnedItemCount ?? 0} totalCount={itemCount ?? 0} />
    </Stack>
  );
}
