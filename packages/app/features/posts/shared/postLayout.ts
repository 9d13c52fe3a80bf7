import type { PostBoxFragment } from '~/data/documents/fragments/PostBox.generated';

interface Post extends Pick<PostBoxFragment, 'resourceType' | 'status' | 'isAccessible'> {
  resource: { uri: string | null } | null;
  resources: readonly object[] | null;
  content?: string | null;
}

interface CardOptions {
  /** In a list, where the whole card leads to the post. */
  clickable: boolean;
  fullContent?: boolean;
  /** Of the card, in pixels. */
  height?: number;
}

const [mediaHeight, noticeHeight, headerHeight, actionsHeight] = [160, 32, 60, 56];

export const postHeights = { mediaHeight, noticeHeight, headerHeight, actionsHeight };

function mediaOf({ resourceType, resource, resources, isAccessible, content }: Post, clickable: boolean) {
  // The server sends a members-only text to members alone; without an overlay in its place the card would look broken.
  if (resourceType === 'text' && !isAccessible && content === null) return 'withheld';
  if (resourceType === 'video' || resourceType === 'sound') return resource && resourceType;
  if (resourceType !== 'image' || !(resources?.length || resource?.uri)) return null;
  return clickable || !resources?.length ? 'picture' : 'pictures';
}

/** How much of a post's text a card shows; undefined: all of it. */
function clampOf({ resourceType, status, isAccessible }: Post, { fullContent, height = 0 }: CardOptions) {
  if (fullContent || !isAccessible) return undefined;
  const isText = resourceType === 'text';
  const notice = status === 'scheduled' ? noticeHeight : 0;
  const room = height - (isText ? 0 : mediaHeight) - notice - headerHeight - actionsHeight;
  return { lines: (isText ? 8 : 3) - (notice ? 1 : 0), maxHeight: room > 0 ? room : undefined };
}

/** What a card shows of a post, and what a tap on it does. */
export function getPostLayout(post: Post, options: CardOptions) {
  const { clickable } = options;
  const media = mediaOf(post, clickable);
  const tap = post.isAccessible ? 'detail' : 'memberInfo';
  return {
    media,
    /** A carousel of several images is blurred, not covered. */
    isCovered: !post.isAccessible && media !== null && media !== 'pictures',
    clamp: clampOf(post, options),
    tap: clickable ? tap : null,
  } as const;
}
