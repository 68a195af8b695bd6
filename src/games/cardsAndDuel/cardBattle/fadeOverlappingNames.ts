import type { DisplayObject } from '#engine';
import type { TextField } from '#toolkit';

/** Names that are closer to each other than this overlap. */
const NAME_SPACING_PX = { x: 6, y: 24 } as const;
/** Share of the remaining change that is applied per step. */
const ALPHA_LERP = 0.15;

/**
 * Fades out names that overlap others, until there is enough space again. The most visible names are checked first and
 * stay, so names don't flicker.
 */
export function fadeOverlappingNames(map: DisplayObject, names: readonly TextField[]): void {
  const visibleNameAreas: NameArea[] = [];
  for (const name of names.toSorted((a, b) => b.alpha - a.alpha)) {
    const { x, y } = name.middleIn(map);
    const nameArea = { x, y, width: name.textWidth };
    const hasSpace = visibleNameAreas.every((visibleArea) => hasSpaceBetween(visibleArea, nameArea));
    if (hasSpace) visibleNameAreas.push(nameArea);
    const targetAlpha = hasSpace ? 1 : 0;
    name.alpha += (targetAlpha - name.alpha) * ALPHA_LERP;
  }
}

/** The area of a name. x and y are its centre. */
interface NameArea {
  readonly x: number;
  readonly y: number;
  readonly width: number;
}

function hasSpaceBetween(area: NameArea, otherArea: NameArea): boolean {
  const minDistanceX = (area.width + otherArea.width) / 2 + NAME_SPACING_PX.x;
  return Math.abs(area.x - otherArea.x) > minDistanceX || Math.abs(area.y - otherArea.y) > NAME_SPACING_PX.y;
}
