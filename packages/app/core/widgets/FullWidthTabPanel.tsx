import Box from '@mui/material/Box';
import type { ReactNode } from 'react';

interface FullWidthTabPanelProps {
  children?: ReactNode;
  /** Index of the chosen tab. */
  value: number;
  index: number;
}

/** The content of a tab, rendered only while the tab is selected. */
export function FullWidthTabPanel({ children, value, index }: FullWidthTabPanelProps) {
  return (
    <Box role="tabpanel" id={`tabpanel-${index}`} aria-labelledby={`morvel-tab-${index}`} hidden={value !== index}>
      {value === index && children}
    </Box>
  );
}
