/*
 * Draws trees as SVG strings that grow upwards from y = 0 into negative values. `tree` looks up a
 * drawing function in `trees` by its kind, passes the leaf colour and the seed, and adds a shadow
 * and a frame. Round, blossoming and autumn trees combine `drawTrunk` with `drawTreetop`, while
 * the snowy tree adds snow to the finished pine. Equal seeds are meant to give equal trees, so the
 * order in which random numbers are taken matters.
 */
import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import type { Circle } from '../mergedCircles.ts';
import { mergedCircles } from '../mergedCircles.ts';
import type { Palette } from '../Palette.ts';
import { disc, groundShadow, line, moved, outlined, path, times } from '../shapes.ts';

const TRUNK_COLOR: Color = '#8a5a36';

/** Draws the trunk of a tree with leaves. */
function drawTrunk(height: number, color: Color = TRUNK_COLOR): string {
  // The minus sign is part of the text, so `height` must be positive. Trunks of 50 or 52 px end
  // behind the treetop, whose middle circle reaches down to -36.
  const bark = path(`M-14 3 Q-10 -8 -10 -${height} H10 Q10 -8 14 3 Q0 8 -14 3z`, color, outlined);
  const shadedSide = path(`M1 2 V-${height - 3} H8 Q8 -8 11 2z`, darker(color, 0.2));
  return bark + shadedSide;
}

/** Draws a round treetop, slightly different for each seed. */
function drawTreetop(seed: number, color: Color): string {
  const chance = new Chance(seed);
  const vary = (value: number) => value + chance.between(-4, 4);
  // Each circle is x, y and radius. The last one isn't varied, so the treetop has no gap in the
  // middle and the top of the trunk stays covered.
  const circles: Circle[] = [
    [vary(-36), vary(-66), vary(27)],
    [vary(36), vary(-68), vary(28)],
    [vary(-22), vary(-98), vary(29)],
    [vary(22), vary(-102), vary(30)],
    [0, -72, 36],
  ];
  return mergedCircles(circles, color);
}

/** Draws a conifer of three tiers. */
function drawPine(color: Color): string {
  const trunk = path('M-13 3 Q-9 -8 -9 -30 H9 Q9 -8 13 3 Q0 8 -13 3z', TRUNK_COLOR, outlined);
  const shadeOnTrunk = path('M0.9 2 V-27 H7 Q7 -8 10 2z', darker(TRUNK_COLOR, 0.2));
  // The tiers are drawn from bottom to top, so each one covers the tip of the tier below. The
  // middle tier has its corners at -62, 26 px below the lower tip at -88. `snowy` relies on these
  // numbers.
  const lowerTier = drawPineTier({ tipY: -88, cornerY: -26, halfWidth: 54 }, color);
  const middleTier = drawPineTier({ tipY: -118, cornerY: -62, halfWidth: 44 }, color);
  const upperTier = drawPineTier({ tipY: -146, cornerY: -96, halfWidth: 33 }, color);
  return trunk + shadeOnTrunk + lowerTier + middleTier + upperTier;
}

/** Branches in the shape of a triangle: a tip, and one corner on each side. */
interface PineTier {
  /**
   * The tip is above the corners, so `tipY` is the smaller number.
   */
  readonly tipY: number;
  readonly cornerY: number;
  readonly halfWidth: number;
}

function drawPineTier(tier: PineTier, color: Color): string {
  const branches = path(pineTierPath(tier), color, outlined);
  const shade = path(pineShadePath(tier), darker(color, 0.18));
  // For the lower tier, this line runs from (-5, -68) to (-30.24, -36), inside the left edge.
  const highlightPath = `M-5 ${tier.tipY + 20} L${-tier.halfWidth * 0.56} ${tier.cornerY - 10}`;
  const highlight = line(highlightPath, lighter(color, 0.32), 6, 0.8);
  return branches + shade + highlight;
}

/** Returns the path of a tier, clockwise from its tip. The lower edge hangs down in three arcs. */
function pineTierPath({ tipY, cornerY, halfWidth }: PineTier): string {
  // For the lower tier, the right arc runs from (54, -26) to (20.52, -23), the middle arc to
  // (-20.52, -23) and the left arc back to (-54, -26). Each arc starts where the previous one
  // ends.
  return [
    `M0 ${tipY} L${halfWidth} ${cornerY}`,
    `Q${halfWidth * 0.62} ${cornerY + 11} ${halfWidth * 0.38} ${cornerY + 3}`, // right arc
    `Q0 ${cornerY + 16} ${-halfWidth * 0.38} ${cornerY + 3}`, // middle arc
    `Q${-halfWidth * 0.62} ${cornerY + 11} ${-halfWidth} ${cornerY}z`, // left arc
  ].join(' ');
}

/** Returns the path of the shade on the right half of a tier, clockwise from its upper end. */
function pineShadePath({ tipY, cornerY, halfWidth }: PineTier): string {
  // The points lie a little inside those of the tier, which keeps the outline visible. In the
  // lower tier, the shade starts at (2, -80) and turns at (46, -27), compared with (0, -88) and
  // (54, -26).
  return [
    `M2 ${tipY + 8} L${halfWidth - 8} ${cornerY - 1}`,
    `Q${halfWidth * 0.62} ${cornerY + 7} ${halfWidth * 0.4} ${cornerY - 1}`, // right arc
    `Q16 ${cornerY + 8} 6 ${cornerY + 8}z`, // half of the middle arc
  ].join(' ');
}

const AUTUMN_COLORS: readonly Color[] = ['#e8903a', '#d9622f', '#e8b43a'];

/** All trees stand on the origin. Most are about 150 px high. */
export const trees = {
  round: (color: Color, seed: number) => drawTrunk(50) + drawTreetop(seed, color),

  blossom: (color: Color, seed: number) => {
    // The petals have their own `Chance`, separate from the one in `drawTreetop`. Their number can
    // change without reshaping the treetop, which has the same shape as a round tree with this
    // seed.
    const chance = new Chance(seed);
    const drawPetal = () => {
      const [x, y] = [chance.between(-48, 48), chance.between(-110, -50)];
      return disc(x, y, chance.between(2.5, 4), '#ffffff', ' opacity=".8"');
    };
    const treetop = drawTreetop(seed, mix('#ffa6c6', color, 0.03));
    return drawTrunk(52, '#7a4a3a') + treetop + times(14, drawPetal);
  },

  // The leaf colour of the palette is ignored. Neighbouring seeds go through the three colours in
  // turn, for example seed 4 takes index 4 % 3 = 1. The seed must be a whole number from 0 up, so
  // that the index hits an entry.
  autumn: (_color: Color, seed: number) =>
    drawTrunk(50) + drawTreetop(seed, AUTUMN_COLORS[seed % AUTUMN_COLORS.length]!),

  pine: drawPine,

  snowy: (color: Color) => {
    const snowOnTip = path('M0 -147 L16 -122 Q8 -116 3 -121 Q-4 -113 -10 -119 L-16 -122z', '#ffffff');
    // The patches start at the corners of the tiers in `drawPine`, here (-44, -62) and (44, -62),
    // and below at (-54, -26) and (54, -26). If a tier changes, its snow has to move too.
    const snowOnMiddleTier = path(
      'M-44 -62 L-24 -84 Q-18 -76 -26 -70 Q-26 -62 -34 -62z M44 -62 L28 -80 Q20 -72 28 -68 Q30 -60 36 -62z',
      '#ffffff',
    );
    const snowOnLowerTier = path(
      'M-54 -26 L-32 -50 Q-24 -40 -32 -34 Q-32 -24 -42 -26z M54 -26 L36 -46 Q26 -38 34 -32 Q38 -22 46 -25z',
      '#ffffff',
    );
    return drawPine(color) + snowOnTip + snowOnMiddleTier + snowOnLowerTier;
  },

  palm: (color: Color) => {
    const drawLeaf = (degrees: number, length: number, fill: Color) => {
      // A leaf is drawn from the origin to the right and then turned around that point, which
      // lands on the top of the trunk at (14, -118).
      const leaf = path(`M0 0 Q${length * 0.5} -26 ${length} 12 Q${length * 0.52} 2 0 12z`, fill, outlined);
      const vein = line(`M10 0 Q${length * 0.5} -12 ${length * 0.82} 3`, darker(fill, 0.22), 3);
      return moved(14, -118, leaf + vein, degrees);
    };
    const trunk = path('M-12 3 Q-12 -60 4 -118 L22 -116 Q10 -60 12 3 Q0 8 -12 3z', '#b98a54', outlined);
    // The rings shift to the right as they rise, from (-9, -14) to (4, -94), because the trunk
    // leans that way.
    const rings = times(6, (i) => line(`M${-9 + i * 2.6} ${-14 - i * 16} q9 5 18 0`, '#8a6036', 3.5));
    const backLeaves = drawLeaf(168, 66, darker(color, 0.2)) + drawLeaf(12, 66, darker(color, 0.2));
    const frontLeaves =
      drawLeaf(214, 70, color) + drawLeaf(-34, 70, color) + drawLeaf(262, 50, lighter(color, 0.14));
    const coconuts = disc(4, -108, 8, '#8a5a36', outlined) + disc(21, -108, 8, '#8a5a36', outlined);
    return trunk + rings + backLeaves + frontLeaves + coconuts;
  },

  bare: () => {
    const trunkAndBranches = path(
      'M-12 3 Q-6 -20 -8 -50 L-38 -84 L-32 -90 L-9 -68 L-10 -104 L-2 -104 L0 -72 L26 -106 L33 -101 L8 -60 Q6 -20 13 3 Q0 8 -12 3z',
      '#8a6a52',
      outlined,
    );
    const grain = line('M-2 -6 Q0 -30 -2 -56', '#6b4f3c', 4);
    return trunkAndBranches + grain;
  },

  cactus: (color: Color) => {
    // Trunk and arms are a single path, so no outline crosses the places where the arms join. Many
    // steps are relative: a changed width must be balanced by another step, or the path no longer
    // returns to x = -46.
    const body = path(
      'M-46 -66 a9 9 0 0 1 18 0 v14 q0 6 6 6 h8 V-96 a15 15 0 0 1 30 0 V-30 h6 q6 0 6 -6 v-18 a9 9 0 0 1 18 0 v20 q0 22 -22 22 h-8 V3 q-15 6 -30 0 V-28 h-10 q-22 0 -22 -22z',
      color,
      outlined,
    );
    const ribs = line('M-4 -96 V-12 M6 -100 V-10 M-37 -64 v12 M37 -52 v16', lighter(color, 0.3), 3.5);
    return body + ribs;
  },

  bamboo: (color: Color) => {
    const drawCane = (x: number, height: number, fill: Color) => {
      const cane = path(`M${x - 6} 2 V-${height} h12 V2 q-6 4 -12 0z`, fill, outlined);
      // There is a joint every 30 px, starting at 24. Rounding down keeps the highest one at least
      // 6 px below the top: a cane of 146 px gets four, the last at -114.
      const joints = times(Math.floor(height / 30), (i) =>
        line(`M${x - 5} ${-24 - i * 30} h10`, darker(fill, 0.35), 3.5),
      );
      return cane + joints;
    };
    const drawLeaf = (x: number, y: number, degrees: number) =>
      moved(x, y, path('M0 0 Q18 -12 40 0 Q18 8 0 0z', lighter(color, 0.12), outlined), degrees);
    const backCanes = drawCane(-20, 108, darker(color, 0.12)) + drawCane(18, 124, darker(color, 0.06));
    const frontCane = drawCane(0, 146, color);
    const leaves =
      drawLeaf(2, -136, -30) +
      drawLeaf(-2, -112, 200) +
      drawLeaf(22, -104, 12) +
      drawLeaf(-24, -90, 160) +
      drawLeaf(2, -80, -16);
    return backCanes + frontCane + leaves;
  },
} as const satisfies Record<string, (color: Color, seed: number) => string>;

export type TreeKind = keyof typeof trees;

/** A tree in the leaf colour of the palette. Most kinds look slightly different for each seed. */
export function tree(palette: Palette, kind: TreeKind = 'round', seed = 0): Art {
  // The frame is the same for all kinds, so they can be exchanged without moving. The seed affects
  // only `round`, `blossom` and `autumn`, as the other functions don't take it.
  return artAt(-84, -178, 168, 198, groundShadow(52, 14, 2, 3) + trees[kind](palette.leaf, seed));
}
