/*
 * Lets the writer pick a thread's category from a row of tags. The choice itself belongs to the
 * caller, which passes it in and gets the next one back.
 */
import { ScrollTag } from 'morvel-ui';
import { useTranslator } from '~/locales/useTranslator';
import type { ThreadFormValues } from './threadFormValues';

/**
 * The order here is the order of the tags, and each value needs a label under category_ in the
 * translations.
 */
const categories = ['trade_call', 'event', 'request', 'faq'] as const;

interface ThreadCategoryTagsProps {
  category: ThreadFormValues['category'];
  onChange: (category: ThreadFormValues['category']) => void;
}

/** One category or none: another tap on the chosen one clears it. */
export function ThreadCategoryTags({ category, onChange }: ThreadCategoryTagsProps) {
  const { t } = useTranslator('threadCreate');
  return (
    <ScrollTag
      tags={categories.map((value) => ({ value, label: t(`category_${value}`) }))}
      value={category}
      onClick={(value) => onChange(value === category ? '' : value)}
    />
  );
}
