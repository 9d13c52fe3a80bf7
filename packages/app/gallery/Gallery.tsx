/*
 * Renders the component gallery: links for theme, language and section on top, the chosen sections
 * below. `Choices` keeps no state; a choice is a plain link whose address comes from
 * `addressWith`, and `settings` tells which one is current. The sections are found by their files
 * and loaded lazily.
 */
import Box from '@mui/material/Box';
import Link from '@mui/material/Link';
import Typography from '@mui/material/Typography';
import { type ComponentType, lazy, Suspense } from 'react';
import { MainContainer } from '~/core/frame/MainContainer';
import { addressWith, languages, settings, themes } from './settings';

/**
 * Vite replaces this call at build time, so the pattern has to be a literal. Each value is a
 * function that imports its file when called; a new file in the folder appears without being
 * registered.
 */
const files = import.meta.glob<{ Section: ComponentType }>('./sections/*.tsx');

/** A section is a file in `sections/` that exports `Section`; its name is the file's. */
const sections = Object.entries(files).map(([path, load]) => ({
  name: path.slice('./sections/'.length, -'.tsx'.length),
  Section: lazy(async () => ({ default: (await load()).Section })),
}));

/**
 * `|| undefined` leaves the attribute out for the other choices. With `false` React would write
 * `aria-current="false"`, and the `[aria-current]` style would match every link.
 */
function Choices({ of, among }: { of: keyof typeof settings; among: readonly string[] }) {
  return (
    <Box sx={{ display: 'flex', flexWrap: 'wrap', columnGap: 4 }}>
      {among.map((choice) => (
        <Link
          key={choice || 'all'}
          component="a"
          href={addressWith({ [of]: choice })}
          aria-current={choice === (settings[of] ?? '') || undefined}
          sx={{ py: 1, color: 'text.primary', '&[aria-current]': { fontWeight: 'bold', textDecoration: 'underline' } }}
        >
          {choice || 'all'}
        </Link>
      ))}
    </Box>
  );
}

export function Gallery() {
  // Without a chosen section all pass. With `buttons` just that one is rendered, so the other lazy
  // files aren't fetched; a name that no file has leaves the page empty below the links.
  const shown = sections.filter(({ name }) => !settings.section || name === settings.section);

  return (
    // The body never scrolls: each page brings a scrolling part, and keeps to the column.
    <Box sx={{ height: '100dvh', overflowY: 'auto' }}>
      <MainContainer sx={{ maxWidth: 600, mx: 'auto', px: 4, pb: 9, boxSizing: 'border-box' }}>
        <Typography variant="h1" sx={{ py: 4 }}>
          Gallery
        </Typography>
        <Box component="nav" sx={{ pb: 4 }}>
          <Choices of="theme" among={themes} />
          <Choices of="lang" among={languages} />
          <Choices of="section" among={['', ...sections.map(({ name }) => name)]} />
        </Box>
        <Suspense>
          {shown.map(({ name, Section }) => (
            <Box key={name} component="section" aria-labelledby={`section-${name}`} sx={{ pt: 6 }}>
              <Typography id={`section-${name}`} variant="h2" sx={{ pb: 4 }}>
                {name}
              </Typography>
              <Section />
            </Box>
          ))}
        </Suspense>
      </MainContainer>
    </Box>
  );
}
