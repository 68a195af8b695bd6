import type { DisplayObject } from '#engine';
import type { TextField } from '#toolkit';

/** Names that are closer to each other than this overlap. */
const MIN_SPACING_PX = { x: 6, y: 24 } as const;
/** Share of the remaining change that is applied per step. */
const ALPHA_LERP = 0.15;

/**
 * Fades out names that overlap others, until there is enough space again. The most visible names are checked first and
 * stay, so names don't flicker.
 */
export function fadeOverlappingNames(map: DisplayObject, names: readonly TextField[]): void {
  const visibleNames: { x: number; y: number; width: number }[] = [];
  for (const name of names.toSorted((a, b) => b.alpha - a.alpha)) {
    const nameArea = { ...name.middleIn(map), width: name.textWidth };
    const hasSpace = visibleNames.every(
      ({ x, y, width }) =>
        Math.abs(x - nameArea.x) > (width + nameArea.width) / 2 + MIN_SPACING_PX.x ||
        Math.abs(y - nameArea.y) > MIN_SPACING_PX.y,
    );
    if (hasSpace) visibleNames.push(nameArea);
    name.alpha += (Number(hasSpace) - name.alpha) * ALPHA_LERP;
  }
}
