import type { DisplayObject } from '#engine';
import type { TextField } from '#toolkit';

/** Names come no nearer to each other than that. */
const GAP_PX = { x: 6, y: 24 } as const;
/** So much of the way to being seen, or not, a name goes in each step. */
const PACE = 0.15;

/**
 * In a crowd names would run into each other. Of those that meet, one stays, and the others fade away until they have
 * room again. Who is seen now comes first: so nobody's name flickers.
 */
export function giveNamesRoom(map: DisplayObject, names: readonly TextField[]): void {
  const seen: { x: number; y: number; width: number }[] = [];
  for (const name of names.toSorted((a, b) => b.alpha - a.alpha)) {
    const place = { ...name.middleIn(map), width: name.textWidth };
    const hasRoom = seen.every(
      ({ x, y, width }) =>
        Math.abs(x - place.x) > (width + place.width) / 2 + GAP_PX.x || Math.abs(y - place.y) > GAP_PX.y,
    );
    if (hasRoom) seen.push(place);
    name.alpha += (Number(hasRoom) - name.alpha) * PACE;
  }
}
