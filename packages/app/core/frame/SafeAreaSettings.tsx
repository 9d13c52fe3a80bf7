import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { type FooterProps, useSafeAreaFooter } from '../pageState/SafeAreaViewConfigProvider';

interface SafeAreaSettingsProps extends Omit<FooterProps, 'children'> {
  children?: ReactNode;
  /** What the strip goes back to afterwards. */
  defaultProps?: FooterProps;
}

/** Colours the strip over the home indicator while its content is shown. */
export function SafeAreaSettings({ children, defaultProps = {}, ...footerProps }: SafeAreaSettingsProps) {
  useSafeAreaFooter(footerProps, defaultProps);
  return <Box>{children}</Box>;
}
