import { everyStatus, useConsolePosts } from '../shared/useConsolePosts';

export const useConsolePost = () => useConsolePosts(everyStatus);
