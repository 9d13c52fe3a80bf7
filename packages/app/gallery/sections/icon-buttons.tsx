/*
 * Shows the icon buttons of morvel-ui: the whole set with names, then sizes, colours and states.
 * The set is read from the IconButton object itself, so the grid and the count in its title follow
 * the library without a list to maintain.
 */
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { IconButton } from 'morvel-ui';
import { useState } from 'react';
import { Example } from '../Example';
import { settings } from '../settings';

/**
 * Pairs of name and component. The grid renders them without props, so whatever is added to
 * IconButton as an enumerable property must be a component that can do without any.
 */
const all = Object.entries(IconButton);

/**
 * Starts liked, and a click inverts the flag, so both looks can be seen from one button.
 */
function Like() {
  const [liked, setLiked] = useState(true);
  return <IconButton.Like liked={liked} onClick={() => setLiked(!liked)} />;
}

/**
 * The Apple button depends on the gallery's theme: with light it gets isDark false on grey.50,
 * with any other theme isDark true on white.
 */
export function Section() {
  return (
    <>
      <Example title={`IconButton, all ${all.length}`} stacked>
        <Box sx={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fill, minmax(80px, 1fr))', rowGap: 4 }}>
          {all.map(([name, Button]) => (
            <Box key={name} sx={{ display: 'flex', flexDirection: 'column', alignItems: 'center' }}>
              <Box sx={{ height: 52, display: 'flex', alignItems: 'center' }}>
                <Button />
              </Box>
              <Typography variant="overline" sx={{ fontWeight: 'normal' }}>
                {name}
              </Typography>
            </Box>
          ))}
        </Box>
      </Example>
      <Example title="IconButton, sizes">
        {(['xSmall', 'small', 'medium', 'large', 'xLarge'] as const).map((size) => (
          <IconButton.Close key={size} size={size} bgcolor="grey.100" />
        ))}
      </Example>
      <Example title="IconButton, colours">
        <IconButton.Close color="primary.main" />
        <IconButton.Close color="grey.600" bgcolor="grey.50" />
        <IconButton.Help color="primary" />
        <IconButton.AudioPlay sx={{ svg: { color: 'primary.main' } }} />
        <IconButton.Pencil bgcolor="primary.main" />
        <IconButton.Apple isDark={settings.theme !== 'light'} bgcolor={settings.theme === 'light' ? 'grey.50' : 'white'} />
      </Example>
      <Example title="IconButton, liked, disabled and as a link">
        <Like />
        <IconButton.Send disabled />
        <IconButton.Setting href="/gallery.html?section=icon-buttons" />
      </Example>
    </>
  );
}
