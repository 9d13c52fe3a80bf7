/** Style for a row that scrolls sideways. With a mouse it needs its scroll bar, with a finger it doesn't. */
export const horizontalScroll = {
  overflowX: 'auto',
  scrollbarWidth: 'thin',
  scrollbarColor: 'gray transparent',
  '@media (pointer: coarse)': { scrollbarWidth: 'none', '&::-webkit-scrollbar': { display: 'none' } },
} as const;
