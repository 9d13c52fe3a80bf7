/*
 * A Box that renders a `section`, unless the caller's props override `component`.
 */
import Box, { type BoxProps } from '@mui/material/Box';

export const SectionContainer = (props: BoxProps) => <Box component="section" {...props} />;
