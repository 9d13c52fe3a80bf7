import type { Row, Table } from './store.ts';

/** A record that people can like. */
export interface Likable extends Row {
  /** Ids of those who like it, each of them once. */
  likedBy?: readonly string[];
}

export function setLike<R extends Likable>(rows: Table<R>, row: R, userId: string, liked: boolean): R {
  const others = (row.likedBy ?? []).filter((each) => each !== userId);
  return rows.put({ ...row, likedBy: liked ? [...others, userId] : others });
}

/** Removes all likes of a user whose account is deleted. */
export function removeLikes<R extends Likable>(rows: Table<R>, userId: string) {
  for (const row of rows.where(({ likedBy }) => Boolean(likedBy?.includes(userId)))) setLike(rows, row, userId, false);
}
