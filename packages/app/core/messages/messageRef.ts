import type { MessageChannel } from './useMessage';

/** The message channel for code outside components; null until `MessageProvider` is there. */
export const messageRef: { current: MessageChannel | null } = { current: null };
