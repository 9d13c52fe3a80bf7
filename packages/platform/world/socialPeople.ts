import type { LinkedProvider } from './accounts.ts';

/** A person on the consent page, in place of a real Twitter or Apple account. */
export interface SocialPerson {
  id: string;
  providerId: 'twitter.com' | 'apple.com';
  label: string;
  displayName: string;
  email: string | null;
  introduction: string;
}

export const socialPeople: readonly SocialPerson[] = [
  {
    id: 'demo_twitter',
    providerId: 'twitter.com',
    label: 'Demo Twitter',
    displayName: 'つばめ',
    email: 'twitter@example.com',
    introduction: '音楽と散歩。',
  },
  {
    id: 'demo_twitter_nomail',
    providerId: 'twitter.com',
    label: 'Demo Twitter without e-mail',
    displayName: 'メールなし',
    email: null,
    introduction: '',
  },
  {
    id: 'demo_twitter_taken',
    providerId: 'twitter.com',
    label: 'Demo Twitter of another fan',
    displayName: 'れん',
    email: null,
    introduction: '',
  },
  {
    id: 'demo_apple',
    providerId: 'apple.com',
    label: 'Demo Apple',
    displayName: '',
    email: 'apple@example.com',
    introduction: '',
  },
];

/** The person's data in the identity account. Small avatars have "_normal" in their names, like those of the service itself. */
export function linkedProvider(id: string): LinkedProvider {
  const person = socialPeople.find((each) => each.id === id);
  if (!person) throw new Error(`There is no social account "${id}".`);
  const { providerId, displayName, email } = person;
  const photoUrl = providerId === 'twitter.com' ? `/storage/people/${id}_normal.svg` : null;
  return { rawId: id, providerId, displayName, email, photoUrl };
}
