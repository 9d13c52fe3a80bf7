/*
 * Renders the strips of an artist's page: posts, threads, missions and gachas. Each takes its
 * entries and the artist's id from the page's state, builds the link to the whole list from that
 * id and leaves the layout to a shared list widget. They differ in how they treat an empty list:
 * threads and gachas stay visible while loading, posts appear once there are some, and missions
 * are passed on as they are.
 */
import { equal } from '@wry/equality';
import { Fade } from 'morvel-ui';
import { memo } from 'react';
import { useRouter } from '~/core/router/useRouter';
import { TitledSectionList } from '~/core/widgets/TitledSectionList';
import { GachaCard, GachaCardSkeleton } from '~/features/gachas/shared/GachaCard';
import { PostCard } from '~/features/posts/shared/PostCard';
import { ThreadCard } from '~/features/threads/shared/ThreadCard';
import { ThreadCardSkeleton } from '~/features/threads/shared/ThreadCardSkeleton';
import { useTranslator } from '~/locales/useTranslator';
import { MissionStrip } from '../shared/MissionStrip';
import type { useArtistTop } from './useArtistTop';

/**
 * The props below are picked from the hook's return type, so a field renamed there shows up here
 * as a type error.
 */
type Top = ReturnType<typeof useArtistTop>;

/** For sections with the newest entries of a list, each with a link to the whole list. */
type StripProps<Key extends keyof Top['state']> = Pick<Top['state'], 'artistId' | Key>;

const postCard = { height: 356 };

// Not `memo` with `equal` like the others: functions with the same source are equal to it, and an old `onLikePost` would stay.
export function ArtistPostSection(props: StripProps<'newPosts'> & Pick<Top['actions'], 'onLikePost'>) {
  const { artistId, newPosts, onLikePost } = props;
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  // No `loading` is taken here, so there are no placeholders: the section is absent until the
  // posts have arrived.
  if (!newPosts.length) return null;
  return (
    <TitledSectionList
      title={t('postLabel')}
      listHref={generatePath(routerPages.ArtistPosts, { artistId })}
      trans={t('toList')}
      items={newPosts}
      renderItem={(post) => (
        <Fade key={post.id}>
          <PostCard post={post} sx={postCard} onLike={onLikePost} />
        </Fade>
      )}
    />
  );
}

/**
 * Used for the cards and their placeholders, which keeps the strip's layout the same once the
 * threads replace them.
 */
const threadWidth = 315;
/**
 * Defined outside the section so that it stays the same component between renders. React would
 * take one created inside for a new type each time, and mount the placeholders again.
 */
const ThreadPlaceholder = () => <ThreadCardSkeleton width={threadWidth} />;

/**
 * The props are plain data, which makes the deep comparison fit. A callback added to them could go
 * stale, as described for the posts.
 */
export const ArtistThreadSection = memo(function ArtistThreadSection(
  props: StripProps<'loading' | 'newThreads'> & { isMember: boolean },
) {
  const { artistId, loading, newThreads, isMember } = props;
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  // An empty list counts as a result just after loading. Before that, the section stays and shows
  // its placeholders.
  if (!loading && !newThreads.length) return null;
  return (
    <TitledSectionList
      title={t('communityLabel')}
      listHref={generatePath(routerPages.ArtistThreads, { artistId })}
      trans={t('toList')}
      loading={loading}
      loadingItemLength={3}
      LoadingComponent={ThreadPlaceholder}
      items={newThreads}
      renderItem={(thread) => <ThreadCard key={thread.id} thread={thread} hasPatron={isMember} width={threadWidth} />}
    />
  );
}, equal);

/**
 * Unlike its neighbours, it has no check for an empty list and hands even that to `MissionStrip`.
 */
export const ArtistMissionSection = memo(function ArtistMissionSection({ artistId, newMissions }: StripProps<'newMissions'>) {
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  return (
    <MissionStrip
      title={t('missionLabel')}
      listHref={generatePath(routerPages.ArtistMissions, { artistId })}
      trans={t('toList')}
      missions={newMissions}
    />
  );
}, equal);

export const ArtistGachaSection = memo(function ArtistGachaSection({
  artistId,
  loading,
  newGachas,
}: StripProps<'loading' | 'newGachas'>) {
  const { t } = useTranslator('artistTop');
  const { routerPages, generatePath } = useRouter();
  // Same rule as for the threads: placeholders first, and no section if loading ends without
  // gachas.
  if (!loading && !newGachas.length) return null;
  return (
    <TitledSectionList
      title={t('gachaLabel')}
      listHref={generatePath(routerPages.ArtistGachas, { artistId })}
      trans={t('toList')}
      loading={loading}
      LoadingComponent={GachaCardSkeleton}
      items={newGachas}
      renderItem={(gacha) => (
        <Fade key={gacha.id}>
          <GachaCard gacha={gacha} artistId={artistId} />
        </Fade>
      )}
    />
  );
}, equal);
