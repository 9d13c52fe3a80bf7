import { notBlank } from '~/core/forms/notBlank';
import { translateLabel } from '~/core/forms/translateLabel';
import type { FormSchema } from '~/core/forms/validate';
import { PostStatus, type UpdatePostInput } from '~/data/types/schema.generated';
import { type AudiencePlan, audienceOf, type MembershipAccessPermission, toAudienceInput } from '../shared/audience';
import { longestPost } from '../shared/longestPost';
import type { ConsolePostEditQuery } from './ConsolePostEdit.generated';

export interface PostEdit {
  content: string;
  membershipAccessPermission: MembershipAccessPermission;
  /** When a scheduled post is to be published, in milliseconds; null for a published one. */
  publishedAt: number | null;
}

export const postEditRules: FormSchema<PostEdit> = (joi) => ({
  content: joi.string().max(longestPost).custom(notBlank).label(translateLabel('consolePostEdit.content')),
  membershipAccessPermission: joi.string().label(translateLabel('consolePostCreate.membershipAccessPermission')),
  publishedAt: joi.any().optional(),
});

type StoredPost = Pick<NonNullable<ConsolePostEditQuery['post']>, 'content' | 'status' | 'publishedAt' | 'isPremium' | 'planId'>;

/** Fills the form with a stored post. */
export const toPostEdit = (post: StoredPost, plans: readonly AudiencePlan[]): PostEdit => ({
  content: post.content ?? '',
  membershipAccessPermission: audienceOf(post, plans),
  publishedAt: post.status === PostStatus.Scheduled ? post.publishedAt : null,
});

/** Only a post that isn't published yet has a time here. */
export const isScheduled = ({ publishedAt }: PostEdit) => publishedAt !== null;

/**
 * `latest` is the stored post. If it was published while the artist was rescheduling it, the time is sent all the same, and the
 * server refuses it.
 */
export function updatePostInput(form: PostEdit, latest: PostEdit): UpdatePostInput {
  const { content, membershipAccessPermission, publishedAt } = form;
  const { isPremium, planId = null } = toAudienceInput(membershipAccessPermission);
  return { content, isPremium, planId, ...([form, latest].some(isScheduled) && { publishedAt }) };
}
