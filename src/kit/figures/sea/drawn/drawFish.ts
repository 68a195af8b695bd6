import type { Art } from '../../../art/Art.ts';
import { artAt } from '../../../art/Art.ts';
import { boundsOf } from '../../../art/boundsOf.ts';
import type { Color } from '../../../art/color.ts';
import { darker, lighter } from '../../../art/color.ts';
import { line, moved, OUTLINE, OUTLINE_WIDTH, path } from '../../../art/shapes.ts';
import { eye } from '../../faces.ts';
import { shadedPath } from '../../shadedPath.ts';
import type { FishMarking } from './markings.ts';
import { fishMarkings } from './markings.ts';
import type { FishOutline } from './outlines.ts';

export interface FishColors {
  readonly color: Color;
  readonly belly?: Color;
  readonly fins?: Color;
  readonly marks?: readonly [FishMarking, Color];
  readonly angry?: boolean;
}

export const bellyOf = ({ color, belly = lighter(color, 0.6) }: FishColors): Color => belly;
export const finsOf = ({ color, fins = darker(color, 0.12) }: FishColors): Color => fins;
export const patternOf = ({ marks }: FishColors): string => (marks ? fishMarkings[marks[0]](marks[1]) : '');

/** Draws an eye. An angry brow is close to it, because many fish have their eyes just below the back. */
export const fishEye = ({ x, y, r }: FishOutline['eye'], angry = false): string =>
  eye({ x, y, r }, '', { hasWhite: true }) +
  (angry ? line(`M${x - r * 1.1} ${y - r * 1.05} L${x + r * 1.15} ${y - r * 0.4}`, OUTLINE, r * 0.6) : '');

/**
 * Draws a fish without joints, `length` px long, looking to the right. The origin is its middle:
 * `drawFish(fishOutlines.carp, 120, { color: '#e8683f' })`.
 */
export function drawFish({ side, ...outline }: FishOutline, length: number, colors: FishColors): Art {
  const fins = finsOf(colors);
  return scaledToLength(
    shadedPath(outline.fins, fins, { depth: 3 }) +
      shadedPath(outline.body, colors.color, {
        depth: 3,
        inside: patternOf(colors) + (outline.belly ? path(outline.belly, bellyOf(colors)) : ''),
      }) +
      (side ? moved(side[0], side[1], shadedPath(side[2], fins, { depth: 2 })) : '') +
      (outline.more?.(colors.color) ?? '') +
      fishEye(outline.eye, colors.angry) +
      (outline.mouth && line(outline.mouth, OUTLINE, 3)),
    length,
  );
}

/** Space for the outline, in px. */
const MARGIN_PX = 4;

/** Scales a drawing to a length in px and centres it. */
function scaledToLength(svg: string, length: number): Art {
  const box = boundsOf(svg);
  const scale = length / box.width;
  const [width, height] = [length + MARGIN_PX * 2, box.height * scale + MARGIN_PX * 2];
  const [x, y] = [-(box.x + box.width / 2) * scale, -(box.y + box.height / 2) * scale];
  return artAt(-width / 2, -height / 2, width, height, moved(x, y, withScaledOutline(scale, svg), 0, scale));
}

/** Outlines get thinner when a drawing is made smaller, but not thicker when it is made larger. */
function withScaledOutline(scale: number, svg: string): string {
  const factor = Math.min(1, 1 / scale);
  const stroke = new RegExp(`stroke="${OUTLINE}" stroke-width="([\\d.]+)"`, 'g');
  return svg.replace(stroke, (_, width: string) => {
    const scaledWidth = Math.min(Number(width), OUTLINE_WIDTH) * factor;
    return `stroke="${OUTLINE}" stroke-width="${Math.round(scaledWidth * 100) / 100}"`;
  });
}
