/*
 * Shows thread cards in contrasting states, then the category chips. The card examples build on
 * one full sample thread and override only the fields that make the difference, so an edit to that
 * sample reaches all of them except the skeleton.
 */
import Stack from '@mui/material/Stack';
import type { ComponentProps } from 'react';
import { ThreadCard } from '~/features/threads/shared/ThreadCard';
import { ThreadCardSkeleton } from '~/features/threads/shared/ThreadCardSkeleton';
import { ThreadCategoryChip } from '~/features/threads/shared/ThreadCategoryChip';
import { Example } from '../Example';
import { InApp } from '../InApp';
import { picture } from '../pictures';
import { localize, longText, longWord } from '../texts';

/**
 * Taken from the card's own props, so the samples follow the type it accepts.
 */
type Thread = ComponentProps<typeof ThreadCard>['thread'];

/**
 * The cast lets the sample list only some of the thread's fields.
 */
const thread = {
  id: 'sunset',
  name: localize('夕日の写真', 'Sunsets'),
  isAccessible: true,
  isAllowNotification: true,
  category: 'event',
  thumbnail: { uri: '', mediumUri: picture(170, 128) },
  formattedCreatedAt: localize('3日前', '3 days ago'),
  latestComment: { content: longText, formattedCreatedAt: localize('5分前', '5 minutes ago') },
  artist: { id: 'me', displayName: localize('夕凪', 'Calm Evening') },
} as Thread;

/**
 * Sets the optional parts to null and uses a long word as the name, to show the card at its
 * barest.
 */
const quiet = { ...thread, name: longWord, category: null, thumbnail: null, isAllowNotification: false, latestComment: null };

/**
 * Later keys win in a spread, so isAccessible: false replaces the sample's true on the third card.
 */
export const Section = () => (
  <InApp>
    <Example title="ThreadCard, with unread mentions, quiet, and for members only" stacked>
      <Stack spacing={5}>
        <ThreadCard thread={{ ...thread, userUnread: { unreadMentionCount: 12 } } as Thread} />
        <ThreadCard thread={quiet} />
        <ThreadCard thread={{ ...thread, isPremium: true, isAccessible: false, isOfficial: true }} />
        <ThreadCardSkeleton />
      </Stack>
    </Example>
    <Example title="ThreadCategoryChip">
      <ThreadCategoryChip isOfficial category="faq" />
      <ThreadCategoryChip category="trade_call" />
      <ThreadCategoryChip category={localize('雑談', 'Small talk')} />
    </Example>
  </InApp>
);
