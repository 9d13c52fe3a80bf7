import { NetworkStatus } from '@apollo/client';
import { EnvironmentConfig } from '~/core/config/EnvironmentConfig';
import { useRouter } from '~/core/router/useRouter';
import { getLoadFailure } from '~/core/screen/getLoadFailure';
import { usePages } from '~/core/widgets/usePagedList';
import { useQuery } from '~/data/client/useQuery';
import { ThreadDetailDocument, type ThreadDetailQuery } from './ArtistThreadDetail.generated';
import { findUnread } from './unreadComments';
import { useReadMark } from './useReadMark';
import { useThreadActions } from './useThreadActions';
import { useThreadComments } from './useThreadComments';

const { applicationType } = EnvironmentConfig;

type WholeThread = NonNullable<ThreadDetailQuery['artistThreadChannel']>;

/** A thread from the list that the fan came from is cached without its comments, which are still loading. */
type KnownThread = Omit<WholeThread, 'comments'> & Partial<Pick<WholeThread, 'comments'>>;
type KnownData = { artistThreadChannel?: KnownThread | null; user?: ThreadDetailQuery['user'] };

/** The thread in the URL, with its comments and what can be done with them. */
export function useThread({ skip }: { skip: boolean }) {
  const { router, routerPages, generatePath } = useRouter();
  const { threadId = '' } = router.query;
  const variables = { artistThreadChannelId: threadId };
  const answer = useQuery(ThreadDetailDocument, {
    variables,
    skip,
    returnPartialData: true,
    notifyOnNetworkStatusChange: true,
  });
  const { page: comments, list } = usePages(answer, (data) => (data as KnownData).artistThreadChannel?.comments, {
    variables,
    furtherLimit: 10,
  });
  const { data, networkStatus, refetch } = answer;
  const { artistThreadChannel: known, user } = (data as KnownData | undefined) ?? {};
  // While nothing of the thread is cached, its record is empty.
  const thread = known?.id ? known : undefined;
  const artistId = thread?.artistId ?? '';

  const { readUntil, onWritten } = useReadMark(networkStatus === NetworkStatus.ready ? thread : undefined);
  const unread = findUnread({ comments, readUntil, hasNextPage: list.hasNextPage });
  const discussion = useThreadComments({ threadId, artistId, refetch, onWritten });

  const backPage = applicationType === 'standalone' ? routerPages.ArtistTop : routerPages.ArtistThreads;
  return {
    state: {
      failure: getLoadFailure(answer, thread),
      threadId,
      thread,
      comments,
      list,
      user,
      replyToDisplayName: discussion.replyTo.replyToDisplayName,
      unreadIndex: unread.oldest,
      hasUnread: unread.hasUnread,
      /** Where Back leads when the application was opened on this screen. */
      defaultBackPage: artistId ? generatePath(backPage, { artistId }) : undefined,
    },
    actions: { ...discussion.actions, ...useThreadActions(thread) },
  };
}
