/** Returns the value between `start` (share 0) and `end` (share 1). */
export const lerp = (start: number, end: number, share: number): number => start + (end - start) * share;
