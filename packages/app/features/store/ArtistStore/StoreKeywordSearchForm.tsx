import { SearchInputField } from 'morvel-ui';
import type { FormEvent } from 'react';
import { FormContainer } from '~/core/frame/FormContainer';
import { SectionContainer } from '~/core/frame/SectionContainer';
import { useTranslator } from '~/locales/useTranslator';

/** Searches for items by keyword. Any text is valid, so there is no validation; a blank one does nothing. */
export function StoreKeywordSearchForm({ onSubmit }: { onSubmit: (values: { keyword: string }) => void }) {
  const { t } = useTranslator('artistStore');

  function submit(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    const keyword = String(new FormData(event.currentTarget).get('keyword'));
    if (!keyword.trim()) return;
    // Back shows this page as it was left: the keyword would still be there, above a list that it doesn't filter.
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
