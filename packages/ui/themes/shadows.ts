/*
 * Shadows by elevation: seven entries for 0 to 6, then 18 empty ones to fill MUI's tuple of 25.
 */
import type { Shadows } from '@mui/material/styles';

export const shadows = [
  'none',
  '0px 4px 12px 0px rgba(32,52,63,0.04)',
  '0px 4px 12px -2px rgba(0,0,0,0.08)',
  '0px 8px 16px 0px rgba(32,52,63,0.08)',
  '0px 8px 16px -2px rgba(32,52,63,0.16)',
  '0px 12px 24px -2px rgba(32,52,63,0.16)',
  '0px 12px 24px 0px rgba(32,52,63,0.2)',
  ...Array<string>(18).fill(''),
] as Shadows;
