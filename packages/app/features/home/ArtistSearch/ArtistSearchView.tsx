/*
 * Holds the text of the search field in local state and hands it to the search hook on each
 * render, so a keystroke alone is enough to change the results. The hook's answer goes to the grid
 * below the bar. Submitting the form has no part in this: its handler just cancels the browser's
 * default, which would load the page anew and lose the text.
 */
import { Button, Search } from 'morvel-ui';
import { useState } from 'react';
import { FormContainer } from '~/core/frame/FormContainer';
import { GlobalBottomNavigation } from '~/core/frame/GlobalBottomNavigation';
import { PageFrame } from '~/core/frame/PageFrame';
import { ScreenReaderHeading } from '~/core/frame/ScreenReaderHeading';
import { useRouter } from '~/core/router/useRouter';
import { searchFilters } from '~/core/search/searchFilters';
import { useTranslator } from '~/locales/useTranslator';
import { ArtistGrid } from '../shared/ArtistGrid';
import { useArtistSearch } from '../shared/useArtistSearch';

/** Searches the artists by name while the fan types. "Search" on the keyboard only closes it. */
export function ArtistSearchContainer() {
  const { t } = useTranslator('artistSearch');
  const { t: common } = useTranslator();
  const { routerPages } = useRouter();
  // It starts empty, so the hook also runs with an empty query, before the fan has typed.
  const [query, setQuery] = useState('');
  // The grid shows `previousItems` for as long as `list.loading` is true, and `items` after that.
  // `list` is spread into the grid first, so `artists` and `picture` win over entries of the same
  // name.
  const { items, previousItems, list } = useArtistSearch({ query, filters: searchFilters.organizationId });

  return (
    <GlobalBottomNavigation>
      <PageFrame page="ArtistSearch" margin>
        <ScreenReaderHeading>{common('artistSearch')}</ScreenReaderHeading>
        <FormContainer role="search" onSubmit={(event) => event.preventDefault()} sx={bar}>
          <Search
            fullWidth
            size="small"
            sx={{ minHeight: 44 }}
            value={query}
            onChange={({ target }) => setQuery(target.value)}
            placeholder={t('searchPlaceholder')}
          />
          <Button variant="text" href={routerPages.GlobalArtist}>
            {t('cancel')}
          </Button>
        </FormContainer>
        <ArtistGrid {...list} artists={list.loading ? previousItems : items} picture="smallUri" />
      </PageFrame>
    </GlobalBottomNavigation>
  );
}

/** It stays in reach over a long list. */
const bar = {
  position: 'sticky',
  top: 0,
  zIndex: 1,
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr) auto',
  alignItems: 'center',
  gap: 3,
  py: 4,
  bgcolor: 'background.default',
} as const;
