import Box from '@mui/material/Box';
import Stack from '@mui/material/Stack';
import Typography from '@mui/material/Typography';
import { Button, IconButton } from 'morvel-ui';
import type { ReactNode } from 'react';
import { flushSync } from 'react-dom';
import { findAbove, focusHeading } from '~/core/router/useHeadingFocus';
import { useTranslator } from '~/locales/useTranslator';
import { FormSection } from '../../shell/FormSection';
import { maxLinks } from './profileForm';

interface LinkSectionProps<Link> {
  title: string;
  description: string;
  links: readonly Link[];
  onChange: (links: Link[]) => void;
  /** The text of a link's row, and what is shown before it. */
  nameOf: (link: Link) => string;
  startOf?: (link: Link) => ReactNode;
  onAdd: () => void;
}

/** One kind of links on the artist's page, with buttons to add and remove them. */
export function LinkSection<Link>(props: LinkSectionProps<Link>) {
  const { title, description, links, onChange, nameOf, startOf, onAdd } = props;
  const { t } = useTranslator('consoleMyProfileEdit');
  return (
    <FormSection title={title} description={description}>
      {links.length > 0 && (
        <Box component="ul" sx={{ m: 0, p: 0, pb: 4, listStyle: 'none' }}>
          {links.map((link, index) => (
            // A new key after each removal, or React would reuse the focused button, and a second Enter would remove the next link.
            <Stack key={`${links.length} ${index}`} component="li" direction="row" spacing={3} sx={row}>
              {startOf?.(link)}
              <Typography variant="body2" sx={{ flex: 1, minWidth: 0, overflowWrap: 'anywhere' }}>
                {nameOf(link)}
              </Typography>
              <IconButton.Trash
                edge="end"
                aria-description={nameOf(link)}
                onClick={({ currentTarget }) => {
                  const above = findAbove(currentTarget);
                  flushSync(() => onChange(links.filter((each) => each !== link)));
                  // The focused button is gone, and the others have been replaced.
                  focusHeading(above);
                }}
              />
            </Stack>
          ))}
        </Box>
      )}
      {links.length < maxLinks && (
        <Button variant="outlined" aria-haspopup="dialog" aria-description={title} onClick={onAdd}>
          {t('add')}
        </Button>
      )}
    </FormSection>
  );
}

const row = { alignItems: 'center', py: 2, borderBottom: 1, borderColor: 'grey.200' } as const;
