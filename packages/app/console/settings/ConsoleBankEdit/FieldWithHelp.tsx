import Box from '@mui/material/Box';
import { IconButton } from 'morvel-ui';
import type { ReactNode } from 'react';

interface FieldWithHelpProps {
  help: string;
  onHelp: () => void;
  children: ReactNode;
}

/** A field with a help button beside its title. */
export const FieldWithHelp = ({ help, onHelp, children }: FieldWithHelpProps) => (
  <Box sx={row}>
    <IconButton.Help size="small" aria-label={help} aria-haspopup="dialog" onClick={onHelp} />
    {children}
  </Box>
);

/** The button is shown after the title, but comes first in the DOM, so that the keyboard reaches it before the field. */
const row = {
  display: 'flex',
  flexWrap: 'wrap',
  alignItems: 'center',
  columnGap: 1,
  '& > label': { order: 0 },
  '& > button': { order: 1 },
  '& > .MuiFormControl-root': { order: 2, mt: 0 },
} as const;
