import type { Art } from '../../../art/Art.ts';
import { artAt } from '../../../art/Art.ts';
import { boundsOf } from '../../../art/boundsOf.ts';
import type { Color } from '../../../art/color.ts';
import { darker, lighter } from '../../../art/color.ts';
import { line, moved, OUTLINE, OUTLINE_WIDTH, path } from '../../../art/shapes.ts';
import { drawAnimalEye } from '../../faces.ts';
import { shadedPath } from '../../shadedPath.ts';
import type { FishMarking } from './markings.ts';
import { fishMarkings } from './markings.ts';
import type { FishOutline } from './outlines.ts';

export interface FishColors {
  readonly color: Color;
  readonly bellyColor?: Color;
  readonly finColor?: Color;
  readonly marks?: readonly [FishMarking, Color];
  readonly angry?: boolean;
}

export const bellyColorOf = ({ color, bellyColor = lighter(color, 0.6) }: FishColors): Color => bellyColor;
export const finColorOf = ({ color, finColor = darker(color, 0.12) }: FishColors): Color => finColor;

/** Draws the markings of a fish. They are larger than the fish, so its shape must clip them. */
export function drawMarkings({ marks }: FishColors): string {
  if (!marks) return '';
  const [marking, color] = marks;
  return fishMarkings[marking](color);
}

/** Draws an eye. An angry brow is close to it, because many fish have their eyes just below the back. */
export function drawFishEye({ x, y, r }: FishOutline['eye'], angry = false): string {
  const openEye = drawAnimalEye({ x, y, r }, 'neutral', { hasWhite: true });
  if (!angry) return openEye;
  const brow = line(`M${x - r * 1.1} ${y - r * 1.05} L${x + r * 1.15} ${y - r * 0.4}`, OUTLINE, r * 0.6);
  return openEye + brow;
}

/**
 * Draws a fish without joints, `length` px long, looking to the right. The origin is its middle:
 * `drawFish(fishOutlines.carp, 120, { color: '#e8683f' })`.
 */
export function drawFish(outline: FishOutline, length: number, colors: FishColors): Art {
  const { sideFin } = outline;
  const finColor = finColorOf(colors);
  const fins = shadedPath(outline.fins, finColor, { depth: 3 });
  const belly = outline.belly ? path(outline.belly, bellyColorOf(colors)) : '';
  const body = shadedPath(outline.body, colors.color, { depth: 3, inside: drawMarkings(colors) + belly });
  const drawnSideFin = sideFin
    ? moved(sideFin.x, sideFin.y, shadedPath(sideFin.path, finColor, { depth: 2 }))
    : '';
  const details = outline.drawDetails?.(colors.color) ?? '';
  const mouth = outline.mouth ? line(outline.mouth, OUTLINE, 3) : '';
  const face = drawFishEye(outline.eye, colors.angry) + mouth;
  return scaledToLength(fins + body + drawnSideFin + details + face, length);
}

/** Space for the outline, in px. */
const MARGIN_PX = 4;
const NO_ROTATION = 0;

/** Scales a drawing to a length in px and centres it. */
function scaledToLength(svg: string, length: number): Art {
  const box = boundsOf(svg);
  const scale = length / box.width;
  const scaledCenterX = (box.x + box.width / 2) * scale;
  const scaledCenterY = (box.y + box.height / 2) * scale;
  const fish = withLimitedOutlines(svg, scale);
  const centeredFish = moved(-scaledCenterX, -scaledCenterY, fish, NO_ROTATION, scale);

  const width = length + MARGIN_PX * 2;
  const height = box.height * scale + MARGIN_PX * 2;
  return artAt(-width / 2, -height / 2, width, height, centeredFish);
}

/** Makes outlines thinner if the drawing will be enlarged, so that none gets thicker than the standard one. */
function withLimitedOutlines(svg: string, scale: number): string {
  const enlargement = Math.max(scale, 1);
  const thinning = 1 / enlargement;
  return withOutlineWidths(svg, (width) => Math.min(width, OUTLINE_WIDTH) * thinning);
}

/** Gives each outline in a drawing a new width, which depends on the old one. */
function withOutlineWidths(svg: string, newWidthOf: (width: number) => number): string {
  const outlines = new RegExp(`stroke="${OUTLINE}" stroke-width="([\\d.]+)"`, 'g');
  return svg.replace(outlines, (_, width: string) => {
    const newWidth = Math.round(newWidthOf(Number(width)) * 100) / 100;
    return `stroke="${OUTLINE}" stroke-width="${newWidth}"`;
  });
}
