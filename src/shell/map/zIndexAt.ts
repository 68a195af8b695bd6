/** Fewer pixels make no difference: the order of all who walk would have to be found anew in every step. */
const ROW_HEIGHT_PX = 24;
/** More than any map has. */
const MAX_ROWS = 1000;

/**
 * What to add to the `zIndex` of somebody whose feet are at this height: who stands nearer covers who stands behind, and
 * no one leaves his layer.
 */
export const zIndexAt = (y: number): number => Math.floor(y / ROW_HEIGHT_PX) / MAX_ROWS;

/** The `zIndex` of what is seen wherever it stands, as the player: over all who stand in rows, or by their own `y`. */
export const FRONT_Z_INDEX = 10_000;
