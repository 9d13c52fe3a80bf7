/** A row that scrolls sideways. With a mouse it needs its scroll bar, with a finger it doesn't. */
export const sidewaysScroll = {
  display: 'flex',
  overflowX: 'auto',
  '@media (pointer: coarse)': { scrollbarWidth: 'none', '&::-webkit-scrollbar': { display: 'none' } },
} as const;
