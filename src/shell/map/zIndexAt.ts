/**
 * Characters within this height share a `zIndex`. Otherwise all characters would have to be sorted again in every step.
 */
const Z_INDEX_ROW_HEIGHT_PX = 24;
/** No map has more rows than this. */
const MAX_ROWS = 1000;

/**
 * Returns what to add to the `zIndex` of a character whose feet are at this height, so that characters in front cover
 * those behind them. The result is less than 1, so the character stays in its layer.
 */
export const zIndexAt = (y: number): number => Math.floor(y / Z_INDEX_ROW_HEIGHT_PX) / MAX_ROWS;

/**
 * The `zIndex` of characters that are always in front, such as the player. It is higher than any `zIndexAt` and any
 * `y`.
 */
export const FRONT_Z_INDEX = 10_000;
