/** A finger pulls what lies in the row; a mouse needs the bar, or it doesn't reach the end. */
export const sidewaysScroll = {
  display: 'flex',
  overflowX: 'auto',
  '@media (pointer: coarse)': { scrollbarWidth: 'none', '&::-webkit-scrollbar': { display: 'none' } },
} as const;
