import Box from '@mui/material/Box';
import { SearchInputField } from 'morvel-ui';
import { type FormEvent, type ReactNode, useEffect, useRef } from 'react';

interface SearchFormProps {
  t: (key: 'keywordPlaceholder') => string;
  onSearch: (keyword: string) => void;
  /** Before the field. */
  start?: ReactNode;
  /** True while the dialog shows this form: its field then takes the focus. */
  isShown?: boolean;
}

/** A search within a dialog. */
export function SearchForm({ t, onSearch, start, isShown = false }: SearchFormProps) {
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => {
    if (isShown) field.current?.focus();
  }, [isShown]);

  function search(event: FormEvent<HTMLFormElement>) {
    event.preventDefault();
    // Else the form from which the dialog was opened would be sent as well.
    event.stopPropagation();
    onSearch(String(new FormData(event.currentTarget).get('keyword')).trim());
  }
  return (
    <Box component="form" role="search" noValidate onSubmit={search} sx={{ display: 'flex', alignItems: 'center', gap: 2 }}>
      {start}
      <SearchInputField ref={field} name="keyword" t={t} />
    </Box>
  );
}
