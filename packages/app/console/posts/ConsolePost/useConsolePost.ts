/*
 * Binds the shared post list hook to `allStatuses`, without narrowing the list.
 */
import { allStatuses, useConsolePosts } from '../shared/useConsolePosts';

export const useConsolePost = () => useConsolePosts(allStatuses);
