import type { Comment } from '../world/comments.ts';
import { artists, users } from '../world/people.ts';
import type { Resolvers } from './context.ts';
import { invalidInput } from './refusal.ts';

/** The text of a comment as it is kept. Blanks at its ends don't count. */
export function readContent(content: string, { min = 1, max = Infinity } = {}) {
  const text = content.trim();
  if (text.length < min) {
    const message = { ja: `${min}文字以上で入力してください。`, en: `Please write at least ${min} characters.` };
    throw invalidInput({ field: 'content', type: 'string.min', message });
  }
  if (text.length > max) {
    const message = { ja: `${max}文字以内で入力してください。`, en: `Please write no more than ${max} characters.` };
    throw invalidInput({ field: 'content', type: 'string.max', message });
  }
  return text;
}

export const commentResolvers: Resolvers = {
  Comment: { commenter: ({ authorId }: Comment) => artists.get(authorId) ?? users.get(authorId) },
};
