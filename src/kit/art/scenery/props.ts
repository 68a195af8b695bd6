/*
 * Draws objects as strings of SVG shapes around the origin, with negative y values above the
 * ground. The strings are joined from back to front, because later shapes cover earlier ones, so
 * the order of each sum is part of the drawing. The joined string goes to `artAt` together with a
 * frame. `flame` and `rope` have nothing to vary, so they are built once while the module loads,
 * and `campfire` places the finished flame inside its own drawing.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { radialGradient } from '../paint.ts';
import { box, disc, fineline, groundShadow, line, moved, OUTLINE, outlined, oval, path } from '../shapes.ts';
import { slab } from '../slab.ts';

// All objects stand on the origin and include their shadow.

/** A wooden crate. */
export function crate({ wood }: Palette): Art {
  const drawNail = (x: number, y: number) => disc(x, y, 2.6, darker(wood, 0.5));
  const frame = slab(-36, -72, 72, 74, 6, wood);
  const panel = box(-25, -61, 50, 48, 3, darker(wood, 0.16), fineline);
  // The ends of the plank are cut along the edges of the panel, which spans -25 to 25 across and
  // -61 to -13 down. If the panel changes, these corners must follow.
  const diagonalPlank = path('M-25 -24 L14 -61 H25 V-51 L-14 -13 H-25z', lighter(wood, 0.14), fineline);
  const nails = drawNail(-30, -66) + drawNail(30, -66) + drawNail(-30, -9) + drawNail(30, -9);
  // The frame is given as left, top, width and height. Here it reaches from -42 to 42 and from -78
  // to 10, which leaves 6 px around the 72 px wide crate and room for the shadow below. A larger
  // crate needs a larger frame.
  return artAt(-42, -78, 84, 88, groundShadow(42, 10) + frame + panel + diagonalPlank + nails);
}

const GOLD_COLOR: Color = '#ffc83d';

/** A treasure chest. If it is open, gold shines out of it. */
export function chest({ wood }: Palette, isOpen = false): Art {
  const front = box(-38, -40, 76, 42, 5, darker(wood, 0.2), outlined) + box(-36, -38, 72, 31, 3, wood);
  // The right band starts at 27, because 38 - 11 = 27 makes it end flush with the front.
  const bands =
    box(-38, -40, 11, 42, 3, GOLD_COLOR, fineline) + box(27, -40, 11, 42, 3, GOLD_COLOR, fineline);
  const body = front + bands;
  // An open lid and the coins are behind the body, but a closed lid is in front of it.
  const chestWithLid = isOpen ? drawOpenLid(wood) + drawCoins() + body : body + drawClosedLid(wood);
  // One frame serves both states, so a chest keeps its size and position when it opens. Its top of
  // -122 is set by the glow, which reaches up to -120, and not by the closed lid, which ends at
  // -66.
  return artAt(-62, -122, 124, 134, groundShadow(44, 11) + chestWithLid);
}

/** Draws the lid of a closed chest with its lock. */
function drawClosedLid(woodColor: Color): string {
  const top = path(
    'M-42 -38 V-46 Q-42 -66 -22 -66 H22 Q42 -66 42 -46 V-38z',
    lighter(woodColor, 0.2),
    outlined,
  );
  const lowerEdge = path('M-40 -40 V-46 H40 V-40z', woodColor);
  const bands = path(
    'M-30 -38 V-62 Q-26 -66 -20 -66 V-38z M30 -38 V-62 Q26 -66 20 -66 V-38z',
    GOLD_COLOR,
    fineline,
  );
  const highlight = line('M-12 -58 H10', lighter(woodColor, 0.6), 5);
  // The lock reaches down to -28, past the lower edge of the lid at -38. It hangs over the front
  // of the chest, which works only because the closed lid is drawn after the body.
  const lock = box(-9, -48, 18, 20, 4, '#ffe07a', fineline);
  const keyhole = disc(0, -40, 3.2, '#5b3a1c') + box(-1.4, -40, 2.8, 7, 1, '#5b3a1c');
  return top + lowerEdge + bands + highlight + lock + keyhole;
}

/** Draws the lid of an open chest, and a glow around it. */
function drawOpenLid(woodColor: Color): string {
  // The gradient ends in the same colour at zero opacity, so the disc has no visible rim.
  const glow = disc(0, -60, 60, radialGradient(faded('#fff1a8', 0.9), faded('#fff1a8', 0)));
  const top = path(
    'M-42 -62 V-72 Q-42 -94 -22 -94 H22 Q42 -94 42 -72 V-62z',
    lighter(woodColor, 0.2),
    outlined,
  );
  const inside = path('M-37 -42 L-40 -62 H40 L37 -42z', '#4a2b1c', outlined);
  const highlight = line('M-14 -84 H10', lighter(woodColor, 0.6), 5);
  return glow + top + inside + highlight;
}

/** Draws a heap of coins whose lower half is hidden in the chest. */
function drawCoins(): string {
  const drawCoin = (x: number, y: number) =>
    oval(x, y, 9, 7, '#ffd84f', fineline) + line(`M${x - 3} ${y - 2} h4`, '#fff3b0', 2.5);
  const backCoins = drawCoin(-24, -44) + drawCoin(24, -44) + drawCoin(-9, -49) + drawCoin(11, -50);
  const frontCoins = drawCoin(0, -43) + drawCoin(-17, -41) + drawCoin(17, -41);
  return backCoins + frontCoins;
}

/** A wooden barrel with two iron hoops. */
export function barrel({ wood }: Palette): Art {
  // The curve sags by half of the 9 px, so that the hoop seems to run around the barrel.
  // `halfWidth` has to match the bulge of the body at that height: the side is about 29.7 px from
  // the middle at y = -57 and 31.3 px at y = -24, hence 29.5 and 31.5 below. A hoop at another
  // height needs its own value.
  const drawHoop = (y: number, halfWidth: number) =>
    path(
      `M${-halfWidth} ${y} Q0 ${y + 9} ${halfWidth} ${y} V${y + 9} Q0 ${y + 18} ${-halfWidth} ${y + 9}z`,
      '#6b7684',
      fineline,
    );
  const body = path('M-26 -70 Q-38 -36 -26 -2 Q0 8 26 -2 Q38 -36 26 -70z', wood, outlined);
  const shadedSide = path('M8 -70 H24 Q35 -36 24 -4 Q16 0 8 1z', darker(wood, 0.18));
  const joints = line('M-14 -60 Q-20 -36 -14 -8 M2 -58 V0', darker(wood, 0.3), 3);
  const hoops = drawHoop(-57, 29.5) + drawHoop(-24, 31.5);
  const lid = oval(0, -70, 26, 8, lighter(wood, 0.3), outlined) + line('M-14 -71 H12', darker(wood, 0.1), 3);
  return artAt(-38, -82, 76, 92, groundShadow(35, 9) + body + shadedSide + joints + hoops + lid);
}

/**
 * `left` is `right` with the sign of each x reversed, so change both together. All three boards
 * span the same height from -84 to -44, which lets the post, nails, highlight and grain stay the
 * same for each direction.
 */
const signBoardPaths = {
  none: 'M-40 -84 H40 V-44 H-40z',
  right: 'M-38 -84 H28 L44 -64 L28 -44 H-38z',
  left: 'M38 -84 H-28 L-44 -64 L-28 -44 H38z',
} as const;

/** A blank sign, or one that points left or right. */
export function signpost({ wood }: Palette, direction: 'none' | 'left' | 'right' = 'none'): Art {
  const boardColor = lighter(wood, 0.22);
  const post = box(-6, -88, 12, 90, 4, darker(wood, 0.14), outlined);
  const board = path(signBoardPaths[direction], boardColor, outlined);
  const highlight = line('M-28 -76 H4', lighter(boardColor, 0.5), 4);
  const grain = line('M-26 -58 H22', darker(boardColor, 0.16), 3);
  const nails = disc(0, -77, 2.5, darker(wood, 0.5)) + disc(0, -51, 2.5, darker(wood, 0.5));
  return artAt(-50, -92, 100, 100, groundShadow(22, 6) + post + board + highlight + grain + nails);
}

/** A street lamp, switched on or off. */
export function lamp(isLit = true): Art {
  const steelColor = '#4d5a6b';
  const glowGradient = radialGradient(faded('#ffe9a0', 0.85), faded('#ffe9a0', 0.3), faded('#ffe9a0', 0));
  // An unlit lamp only loses its glow and gets grey glass. The shapes and the frame stay the same,
  // so switching it doesn't shift the picture.
  const glow = isLit ? disc(0, -140, 54, glowGradient) : '';
  const foot = path('M-14 2 L-10 -8 H10 L14 2 Q0 7 -14 2z', steelColor, outlined);
  const post = box(-4.5, -118, 9, 112, 2, steelColor, outlined);
  const glass = path('M-14 -118 L-18 -154 H18 L14 -118z', isLit ? '#ffe58a' : '#b9c8d6', outlined);
  const reflection = path('M-9 -122 L-12 -150 H-4 V-122z', '#ffffff', ' opacity=".7"');
  const cap =
    path('M-23 -154 Q0 -182 23 -154z', steelColor, outlined) + disc(0, -172, 4.5, steelColor, fineline);
  return artAt(-56, -190, 112, 200, groundShadow(22, 6) + glow + foot + post + glass + reflection + cap);
}

/**
 * These constants must stay above `flame`. Its initializer calls `drawFlame` while the module
 * loads, and reading a `const` before its declaration has run throws an error. The function itself
 * may come later, because function declarations are hoisted.
 */
const [FIRE_COLOR, HOT_FIRE_COLOR] = ['#ff7a2e', '#ffe27a'] as const;

/** A burning torch. */
export function torch({ wood }: Palette): Art {
  const glow = disc(0, -76, 42, radialGradient(faded('#ffb347', 0.8), faded('#ffb347', 0)));
  const handle = path('M-6 2 L-9 -52 H9 L6 2z', wood, outlined);
  const holder = box(-13, -60, 26, 13, 4, '#5c6470', outlined);
  const outerFlame = path(
    'M-14 -60 Q-22 -80 -6 -94 Q-6 -84 0 -82 Q-2 -98 8 -110 Q8 -94 16 -84 Q22 -70 14 -60 Q0 -54 -14 -60z',
    FIRE_COLOR,
    outlined,
  );
  const innerFlame = path(
    'M-7 -60 Q-11 -72 -1 -78 Q2 -74 5 -82 Q13 -70 7 -60 Q0 -57 -7 -60z',
    HOT_FIRE_COLOR,
  );
  return artAt(-46, -118, 92, 126, glow + handle + holder + outerFlame + innerFlame);
}

/** A fire on the ground. */
export const flame: Art = drawFlame();

function drawFlame(): Art {
  const outerFlame = path(
    'M-22 0 Q-34 -34 -10 -56 Q-8 -42 -1 -40 Q-4 -66 12 -84 Q12 -58 22 -46 Q36 -22 22 0z',
    FIRE_COLOR,
    outlined,
  );
  const innerFlame = path('M-11 0 Q-18 -20 -4 -32 Q0 -22 5 -36 Q20 -16 11 0z', HOT_FIRE_COLOR);
  return artAt(-34, -98, 68, 104, outerFlame + innerFlame);
}

/** A fire on two crossed logs. */
export function campfire({ wood }: Palette): Art {
  /** `endX` is the end whose cut surface is visible. */
  const drawLog = (endX: number, color: Color, degrees: number) => {
    // The log is centred on its own origin, so it tilts around its middle. The corner radius of 7
    // is half the thickness and makes the ends round, and the cut surface at 33 = 40 - 7 sits in
    // the centre of such an end.
    const bark = box(-40, -7, 80, 14, 7, color, outlined);
    const cutSurface = disc(endX, 0, 4, lighter(wood, 0.5));
    return moved(0, -4, bark + cutSurface, degrees);
  };
  const glow = disc(0, -34, 60, radialGradient(faded('#ffb347', 0.75), faded('#ffb347', 0)));
  // The flat base of the flame is raised to y = -10. The crossed logs are drawn later and cover it
  // there.
  const fire = moved(0, -10, flame.svg);
  // The opposite tilts raise the left end of the first log and the right end of the second, and
  // these are the ends that show a cut surface.
  const logs = drawLog(-33, wood, 12) + drawLog(33, lighter(wood, 0.1), -12);
  return artAt(-62, -102, 124, 120, glow + groundShadow(42, 10) + fire + logs);
}

/** A door in its frame, open or closed. */
export function door({ wood }: Palette, isOpen = false): Art {
  const frame = box(-38, -120, 76, 122, 6, darker(wood, 0.3), outlined);
  // Both variants fill the same opening of the frame, from -28 to 28 across and from -110 to 2
  // down, so the frame is drawn first and needs no variant.
  return artAt(-44, -126, 88, 138, frame + (isOpen ? drawOpenDoor(wood) : drawClosedDoor(wood)));
}

/**
 * The door leaf hangs on the left edge of the opening. Its free edge at x = -12 is moved down to
 * suggest perspective and ends at y = 6, below the frame.
 */
function drawOpenDoor(woodColor: Color): string {
  const darkRoom = box(-28, -110, 56, 112, 3, '#2b2430');
  const openDoor = path('M-28 -110 L-12 -102 V6 L-28 2z', lighter(woodColor, 0.1), outlined);
  const knob = disc(-17, -46, 3, '#ffd65c', fineline);
  return darkRoom + openDoor + knob;
}

function drawClosedDoor(woodColor: Color): string {
  const closedDoor = box(-28, -110, 56, 112, 3, darker(woodColor, 0.08), fineline);
  const upperPanel = box(-19, -101, 38, 40, 3, lighter(woodColor, 0.2), fineline);
  const lowerPanel = box(-19, -50, 38, 42, 3, lighter(woodColor, 0.2), fineline);
  const knob = disc(21, -52, 4.5, '#ffd65c', fineline);
  return closedDoor + upperPanel + lowerPanel + knob;
}

/** A clay pot. */
export function pot(color: Color = '#d9804f'): Art {
  const body = path('M-12 -46 Q-32 -26 -16 0 Q0 6 16 0 Q32 -26 12 -46z', color, outlined);
  const shadedSide = path('M6 -42 Q24 -24 12 -1 Q4 3 0 3 Q14 -20 6 -42z', darker(color, 0.18));
  const highlight = line('M-13 -32 Q-19 -24 -15 -14', lighter(color, 0.5), 5);
  // The rim comes last, because it hides the upper edge of the body at y = -46.
  const rim = box(-16, -54, 32, 10, 4, lighter(color, 0.14), outlined);
  return artAt(-30, -58, 60, 66, groundShadow(26, 7) + body + shadedSide + highlight + rim);
}

/** A coil of rope, flat enough to walk over. */
export const rope: Art = drawRope();

function drawRope(): Art {
  // Each ring consists of two half ellipses, since an SVG arc that ends where it starts draws
  // nothing. The last part is the loose end, which reaches x = 39 and makes the frame extend
  // further to the right.
  const coilPath =
    'M-24 0 a24 10 0 1 0 48 0 a24 10 0 1 0 -48 0 M-17 -7 a17 8 0 1 0 34 0 a17 8 0 1 0 -34 0 M23 2 q8 6 16 1';
  const shadow = oval(0, 5, 30, 9, OUTLINE, ' opacity=".14"');
  // The same path is drawn twice. The wide dark line shows 2.5 px on each side of the narrow one
  // and so becomes its outline.
  const coil = line(coilPath, OUTLINE, 10) + line(coilPath, '#d9ad6c', 5);
  return artAt(-34, -24, 80, 42, shadow + coil);
}
