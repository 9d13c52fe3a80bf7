/*
 * Tests the two functions between the post form and the mutation. The first table checks what
 * `createPostInput` builds for various types, times and audiences, the second which fields
 * `newPostRules` rejects. A row names only what it changes in `emptyPost`.
 */
import { beforeEach, expect, test } from 'vitest';
import { validate } from '~/core/forms/validate';
import { PostType } from '~/data/types/schema.generated';
import { initI18n } from '~/locales/i18n';
import { createPostInput, emptyPost, type NewPost, newPostRules } from './newPost';

// The rules translate labels and messages while they are built, so the translations must be set up
// first. The result is returned so that Vitest waits for it if it is a promise.
beforeEach(() => initI18n());

const { Text, Image, Video, Sound } = PostType;
const file = { tmpPath: 'tmp/1', fileUrl: '/files/1', name: 'a' };

test.each<[string, PostType, Partial<NewPost>, object]>([
  ['a text', Text, {}, { resource: {}, isPremium: false, planId: undefined, status: 'published', publishedAt: null }],
  ['pictures', Image, { resources: [file] }, { resource: undefined, resources: [{ tmpPath: 'tmp/1' }] }],
  ['a video', Video, { resource: file }, { resource: { tmpPath: 'tmp/1' } }],
  ['a video from elsewhere', Video, { resource: { videoId: 'x' } }, { resource: { videoId: 'x' } }],
  ['a sound', Sound, { resource: file }, { resource: { uri: '/files/1' } }],
  ['a later time', Text, { publishedAt: 9 }, { status: 'scheduled', publishedAt: 9 }],
  ['all members', Text, { membershipAccessPermission: 'allMember' }, { isPremium: true, planId: undefined }],
  ['one plan', Text, { membershipAccessPermission: 'plan-a' }, { isPremium: true, planId: 'plan-a' }],
])('a post with or for %s', (_, type, form, sent) => {
  // `toMatchObject` compares just the properties a row lists, so rows can leave out the rest.
  expect(createPostInput({ ...emptyPost, ...form }, type, false)).toMatchObject(sent);
});

// The last column holds the names of the rejected fields. The length limit is tested from both
// sides: 10,000 characters pass, 10,001 fail.
test.each<[string, PostType, Partial<NewPost>, string[]]>([
  ['a text as long as may be', Text, { content: 'a'.repeat(10_000) }, []],
  ['a text longer than that', Text, { content: 'a'.repeat(10_001) }, ['content']],
  ['pictures without a word', Image, { content: ' ' }, ['content']],
  ['pictures without a picture', Image, { content: 'a' }, []],
  ['a video that is missing', Video, { content: 'a' }, ['resource']],
  ['nothing at all', Sound, {}, ['content', 'resource']],
])('a post with %s', (_, type, form, wrong) => {
  // `toEqual` compares the order too: `content` has to come before `resource`.
  expect(Object.keys(validate(newPostRules(type), { ...emptyPost, ...form }, 'en').errors)).toEqual(wrong);
});
