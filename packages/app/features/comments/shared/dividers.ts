interface RowPosition {
  /** Of the row in its list. */
  index?: number;
  /** Of the first row that the reader hasn't seen. */
  unreadIndex?: number | null;
}

/** The line "NEW" above a row. */
export const hasNewDivider = ({ index, unreadIndex }: RowPosition) => typeof unreadIndex === 'number' && unreadIndex === index;

/** The plain line below a row. Where the newest row stands last, the next row's "NEW" takes its place. */
export const hasPlainDivider = ({ index, unreadIndex }: RowPosition) => unreadIndex !== (index || 1) - 1;
