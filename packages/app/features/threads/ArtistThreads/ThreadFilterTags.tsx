/*
 * Shows the thread filters as a row of tags and reports the chosen one to its parent, which holds
 * the choice.
 */
import { ScrollTag } from 'morvel-ui';
import type { ArtistThreadChannelCategoryFilter } from '~/data/types/schema.generated';
import { useTranslator } from '~/locales/useTranslator';

/**
 * Undefined stands for no filter and gets the label `category_all`; 'faq' gets `category_faq`. A
 * new value needs a translation under such a key.
 */
const filters = [undefined, 'my_thread', 'my_comment', 'official', 'trade_call', 'request', 'event', 'faq'] as const;

interface ThreadFilterTagsProps {
  filter: ArtistThreadChannelCategoryFilter | null | undefined;
  onFilter: (filter: ArtistThreadChannelCategoryFilter | undefined) => void;
}

export function ThreadFilterTags({ filter, onFilter }: ThreadFilterTagsProps) {
  const { t } = useTranslator('artistThreads');
  const tags = filters.map((value) => ({ value, label: t(`category_${value ?? 'all'}`) }));
  return <ScrollTag tags={tags} value={filter} onClick={onFilter} />;
}
