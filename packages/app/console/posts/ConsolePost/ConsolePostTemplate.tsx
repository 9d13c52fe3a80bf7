/*
 * Shows the console's post list with a button that opens a sheet for choosing a post's type. The
 * view passes the state and actions of `useConsolePost` on to the list unchanged; whether the
 * sheet is open is the one piece of state it keeps itself.
 */
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { createContainer, type ViewProps } from '~/core/screen/createContainer';
import { useTranslator } from '~/locales/useTranslator';
import { ConsoleRootLayout } from '../../shell/ConsoleScreenLayout';
import { CreateButton, createButtonSpace } from '../../shell/CreateButton';
import { ConsolePostList } from '../shared/ConsolePostList';
import { PostTypeSheet } from '../shared/PostTypeSheet';
import { useConsolePost } from './useConsolePost';

/** All posts of the artist, scheduled ones included. */
export function ConsolePostTemplate(props: ViewProps<typeof useConsolePost>) {
  const { t } = useTranslator('consolePosts');
  const [choosingType, setChoosingType] = useState(false);
  // The empty block after the list is `createButtonSpace` high, so that the end of the list can be
  // scrolled clear of the button.
  return (
    <ConsoleRootLayout page="ConsolePost" paymentType={props.state.paymentType} margin>
      <Typography variant="h3" component="h1" sx={{ pt: 5, pb: 2 }}>
        {t('postManagement')}
      </Typography>
      <CreateButton aria-haspopup="dialog" onClick={() => setChoosingType(true)} />
      <ConsolePostList {...props} emptyMessage={t('emptyPost')} />
      <div style={{ height: createButtonSpace }} />
      <PostTypeSheet open={choosingType} onClose={() => setChoosingType(false)} />
    </ConsoleRootLayout>
  );
}

export const ConsolePostContainer = createContainer(useConsolePost, ConsolePostTemplate);
