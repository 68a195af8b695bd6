import type { List } from '#toolkit';

/** Scrolls up from the end, because a list stops scrolling as soon as the row is visible. */
export function scrollRowToTop(list: List, row: number): void {
  list.scrollTo(list.count - 1);
  list.scrollTo(row);
}
