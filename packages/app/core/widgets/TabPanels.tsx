import Box from '@mui/material/Box';
import type { SxProps, Theme } from '@mui/material/styles';
import { Children, type ReactNode } from 'react';

interface TabPanelsProps {
  /** Index of the child to show. */
  value: number;
  children: ReactNode;
  /** Of the box around all, and of each panel. */
  sx?: SxProps<Theme>;
}

/** Shows one of its children. The others are removed and lose their state. */
export function TabPanels({ value, children, sx }: TabPanelsProps) {
  return (
    <Box sx={sx}>
      {Children.map(children, (child, index) => (
        <TabPanel value={value} index={index} sx={sx}>
          {child}
        </TabPanel>
      ))}
    </Box>
  );
}

/** Renders its children only while it is selected. */
export function TabPanel({ value, index, children, sx }: TabPanelsProps & { index: number }) {
  const isShown = value === index;
  return (
    <Box hidden={!isShown} sx={sx}>
      {isShown && children}
    </Box>
  );
}
