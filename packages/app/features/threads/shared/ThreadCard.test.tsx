/*
 * Renders thread cards and checks what a user gets from them: the text in reading order, the link,
 * and the notice for members-only threads. The cases are small changes to one base thread.
 * Expected texts are Japanese, so the translations have to be set up before the first test.
 */
import { render, screen } from '@testing-library/react';
import userEvent from '@testing-library/user-event';
import { AppThemeProvider } from 'morvel-ui';
import type { ComponentProps } from 'react';
import { beforeAll, expect, test } from 'vitest';
import { initI18n } from '~/locales/i18n';
import { ThreadCard } from './ThreadCard';

type Card = ComponentProps<typeof ThreadCard>;

/**
 * Holds just the fields that the tests need, hence the cast to the full type.
 */
const thread = {
  id: 'stars',
  name: '星の部屋',
  isAccessible: true,
  isAllowNotification: true,
  formattedCreatedAt: '3日前',
  artist: { id: 'me', displayName: 'Lirel' },
} as Card['thread'];
/**
 * Not accessible by itself, so `hasPatron` alone decides between link and notice.
 */
const forMembers = { ...thread, isPremium: true, isAccessible: false };

const renderCard = (card: Card) =>
  render(
    <AppThemeProvider>
      <ThreadCard {...card} />
    </AppThemeProvider>,
  );

beforeAll(() => initI18n());

// `textContent` joins the parts without spaces: '星の部屋', 'やあ', '12' and '1分前' give '星の部屋やあ121分前'.
// The comment's time replaces the thread's own, and a count of 0 adds no badge.
test.each<[string, object, string]>([
  ['nobody has written yet', {}, '星の部屋3日前'],
  [
    'the newest comment, and mentions',
    { latestComment: { content: 'やあ', formattedCreatedAt: '1分前' }, userUnread: { unreadMentionCount: 12 } },
    '星の部屋やあ121分前',
  ],
  ['all read', { userUnread: { unreadMentionCount: 0 } }, '星の部屋3日前'],
  ['a category', { category: 'trade_call' }, '星の部屋トレード募集3日前'],
  ['official counts for more', { category: 'trade_call', isOfficial: true }, '星の部屋公式コミュニティ3日前'],
])('%s', (_, more, text) => {
  renderCard({ thread: { ...thread, ...more } });
  expect(screen.getByRole('article').textContent).toBe(text);
  expect(screen.getByRole('link').getAttribute('href')).toBe('/threads/stars');
});

test('a members-only thread opens for members; everybody else learns how to become one', async () => {
  // Unmounted at once, so that the queries below find just the second card.
  renderCard({ thread: forMembers, hasPatron: true }).unmount();
  renderCard({ thread: forMembers });
  expect(screen.queryByRole('link')).toBeNull();
  // The dialog isn't in the document before this click, as the card first renders its notice then.
  await userEvent.click(screen.getByRole('button'));
  expect(screen.getByRole('dialog').textContent).toContain('Lirel');
  expect(screen.getByRole('link', { name: '詳しく見る' }).getAttribute('href')).toBe('/membership');
});
