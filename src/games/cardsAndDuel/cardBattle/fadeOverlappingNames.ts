import type { DisplayObject } from '#engine';
import type { TextField } from '#toolkit';

/** Names come no nearer to each other than that. */
const MIN_SPACING_PX = { x: 6, y: 24 } as const;
/** So much of the way to being seen, or not, a name goes in each step. */
const ALPHA_LERP = 0.15;

/**
 * In a crowd names would run into each other. Of those that meet, one stays, and the others fade away until they have
 * room again. Who is seen now comes first: so nobody's name flickers.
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
