/*
 * Defines the values of the new post form, their rules and their conversion into the mutation's
 * input. `emptyPost` is the starting point, `newPostRules` checks the values for one post type,
 * and `createPostInput` drops what the form keeps only for display. The conversion doesn't
 * validate: a missing video becomes `{}` there, so the rules have to run first.
 */
import { notBlank } from '~/core/forms/notBlank';
import { translateLabel, translateMessage } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import { type CreatePostInput, PostStatus, PostType } from '~/data/types/schema.generated';
import { type MembershipAccessPermission, toAudienceInput } from '../shared/audience';
import { longestPost } from '../shared/longestPost';
import type { UploadedMedia } from '../shared/media/usePostUpload';

/** What the artist fills in for a new post. Files also keep what the form needs to show them. */
export interface NewPost {
  content: string;
  /** Images. */
  resources: UploadedMedia[];
  /** An uploaded video or audio file, or a video of the video-sharing service. */
  resource: UploadedMedia | { videoId: string } | null;
  membershipAccessPermission: MembershipAccessPermission;
  /** Undefined: the same choice as for the last post. */
  withTwitter?: boolean;
  /** In milliseconds; null publishes the post at once. */
  publishedAt: number | null;
}

/**
 * Has no `withTwitter`, since false would count as a choice and override the one made for the last
 * post.
 */
export const emptyPost: NewPost = {
  content: '',
  resources: [],
  resource: null,
  membershipAccessPermission: 'allUser',
  publishedAt: null,
};

export const newPostRules =
  (type: PostType): FormSchema<NewPost> =>
  (joi) => {
    const anything = joi.any().optional();
    // The keys also decide which types require a `resource`. The values are functions so that a
    // message is translated when the rules are built, not when the module loads.
    const missing = {
      [PostType.Video]: () => translateMessage('consolePostCreate.resource.video.string.empty'),
      [PostType.Sound]: () => translateMessage('consolePostCreate.resource.sound.string.empty'),
    };
    // For video and sound a `resource` of null is rejected; the other types accept it. An empty
    // sound post therefore fails on `content` and `resource`, an empty text only on `content`.
    return {
      content: joi.string().max(longestPost).custom(notBlank).label(translateLabel('consolePostCreate.content')),
      resources: anything,
      resource: type in missing ? joi.invalid(null).messages({ 'any.invalid': missing[type as 'video']() }) : anything,
      membershipAccessPermission: joi.string().label(translateLabel('consolePostCreate.membershipAccessPermission')),
      withTwitter: anything,
      publishedAt: anything,
    };
  };

function toResourceInput(type: PostType, resource: NewPost['resource']): CreatePostInput['resource'] {
  if (type === PostType.Image) return undefined;
  if (!resource) return {};
  // Must come before the last line, which reads `fileUrl` or `tmpPath`: a video given by its id
  // has neither.
  if ('videoId' in resource) return { videoId: resource.videoId };
  return type === PostType.Sound ? { uri: resource.fileUrl } : { tmpPath: resource.tmpPath };
}

export function createPostInput(form: NewPost, resourceType: PostType, withTwitter: boolean): CreatePostInput {
  const { content, resources, resource, membershipAccessPermission, publishedAt } = form;
  // `publishedAt` alone decides the status: 9 gives scheduled, null gives published. It isn't
  // compared with the clock, so a time that has already passed is still sent as scheduled.
  return {
    content,
    resourceType,
    resource: toResourceInput(resourceType, resource),
    resources: resources.map(({ tmpPath }) => ({ tmpPath })),
    withTwitter,
    ...toAudienceInput(membershipAccessPermission),
    publishedAt,
    status: publishedAt ? PostStatus.Scheduled : PostStatus.Published,
  };
}
