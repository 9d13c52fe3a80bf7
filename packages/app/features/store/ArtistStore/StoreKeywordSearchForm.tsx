import { SearchInputField } from 'morvel-ui';
import type { FormEvent } from 'react';
import { FormContainer } from '~/core/frame/FormContainer';
import { SectionContainer } from '~/core/frame/SectionContainer';
import { useTranslator } from '~/locales/useTranslator';

/** Looks for items by a word. Whatever is typed can be searched for, so there is nothing to check; blanks do nothing. */
export function StoreKeywordSearchForm({ onSubmit }: { onSubmit: (values: { keyword: string }) => void }) {
  const { t } = useTranslator('artistStore');

  function submit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const keyword = String(new FormData(event.currentTarget).get('keyword'));
    if (!keyword.trim()) return;
    // Back shows this page as it was left, and the word would stand above the whole list.
    event.currentTarget.reset();
    onSubmit({ keyword });
  }

  return (
    <SectionContainer>
      <FormContainer role="search" onSubmit={submit} sx={{ bgcolor: 'transparent' }}>
        <SearchInputField name="keyword" type="search" t={t} />
      </FormContainer>
    </SectionContainer>
  );
}
