/*
 * Supplies the scheduled posts, with one constant status array for every render.
 */
import { PostStatus } from '~/data/types/schema.generated';
import { useConsolePosts } from '../shared/useConsolePosts';

const status = [PostStatus.Scheduled];

export const useConsoleUnpublishedPosts = () => useConsolePosts(status);
