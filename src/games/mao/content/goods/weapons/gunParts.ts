/*
 * Assembles the SVG of a gun from interchangeable parts. Fixed tables hold the stocks, magazines
 * and sights, which sit at set places around the grip, while muzzles and attachments are
 * functions, since their place depends on the lengths of the gun. `longGun` fills the gaps in a
 * plan with defaults, looks up each part by its key and joins the strings from back to front. All
 * parts share one coordinate system, with y growing downwards.
 */
import type { Color } from '#kit';
import { darker, disc, line, OUTLINE, shadedPath } from '#kit';

/** `dyed` adds the colour of the finish to the drawings. Light parts take on more of it than dark ones. */
export const BODY_COLOR: Color = '#f3f5fa';
export const STEEL_COLOR: Color = '#a9b0be';
export const RUBBER_COLOR: Color = '#6d7484';

/**
 * Draws a part of a gun from path data. The origin is at the grip, the barrel is at height 0, and the muzzle points to
 * the right.
 */
export const gunPart = (d: string, color: Color, highlight = '') =>
  shadedPath(d, color, { line: 3.2, depth: 2, inside: highlight && line(highlight, '#ffffff', 2.4, 0.75) });
/**
 * Takes the four edges, not a width and a height.
 */
export const rectanglePart = (left: number, top: number, right: number, bottom: number, color: Color) =>
  gunPart(`M${left} ${top} H${right} V${bottom} H${left} Z`, color);
const GROOVE_SPACING = 6;
/**
 * Both ends count. From 40 to 54 gives floor(14 / 6) + 1 = 3 grooves, at 40, 46 and 52. If `to`
 * lies well before `from`, the length is zero or negative, and `Array.from` then gives an empty
 * path.
 */
const grooves = (from: number, to: number, y: number, height: number) =>
  Array.from(
    { length: Math.floor((to - from) / GROOVE_SPACING) + 1 },
    (_, i) => `M${from + i * GROOVE_SPACING} ${y} v${height}`,
  ).join(' ');

/**
 * These lie at negative x, behind the grip. Their front ends reach under the body, which starts at
 * -14 and is painted later.
 */
const stocks = {
  none: '',
  solid: gunPart('M-12 -8 L-40 -6 L-44 14 L-36 15 L-24 4 L-12 5 Z', BODY_COLOR, 'M-38 -2 h22'),
  rifle: gunPart('M-10 -7 L-24 -3 L-50 1 L-50 15 L-34 13 L-16 8 L-8 5 Z', BODY_COLOR, 'M-46 5 l24 -3'),
  wire: line('M-12 -4 H-40 V12 L-14 3', OUTLINE, 8) + line('M-12 -4 H-40 V12 L-14 3', STEEL_COLOR, 3),
  hollow: gunPart(
    'M-12 -8 L-42 -8 L-46 14 L-38 14 L-26 4 L-12 5 Z M-34 -3 L-22 -3 L-26 0 L-36 7 Z',
    BODY_COLOR,
  ),
  slider:
    rectanglePart(-30, -5, -10, 1, STEEL_COLOR) + gunPart('M-28 -8 H-42 L-44 12 H-36 L-28 4 Z', BODY_COLOR),
  /** The body of the gun is behind the grip. */
  bullpup: gunPart('M-6 -9 H-38 L-44 -4 V12 H-12 L-6 5 Z', BODY_COLOR, 'M-36 -5 h24'),
} as const;

/**
 * Most start at a y of 2 to 5, where the body covers the upper edge. `behind` starts at 8 instead,
 * because the `bullpup` stock reaches down to 12, and `hand` begins inside the grip.
 */
const magazines = {
  none: '',
  straight: gunPart('M12 3 H24 L25 26 H13 Z', RUBBER_COLOR),
  short: gunPart('M13 3 H25 L25 15 H13 Z', RUBBER_COLOR),
  slanted: gunPart('M13 3 H25 L30 25 L19 27 Z', RUBBER_COLOR),
  curved: gunPart('M13 2 H26 Q27 18 38 27 L28 33 Q14 22 13 2 Z', RUBBER_COLOR, 'M18 8 q2 10 9 18'),
  long: gunPart('M14 2 H24 L25 36 H15 Z', RUBBER_COLOR),
  drum:
    gunPart('M12 3 H26 V10 Q34 14 33 22 Q30 33 19 33 Q6 32 5 22 Q5 13 12 10 Z', RUBBER_COLOR) +
    disc(19, 21, 4, STEEL_COLOR),
  box: gunPart('M8 4 H32 V27 H8 Z', RUBBER_COLOR, 'M13 10 h14'),
  behind: gunPart('M-30 8 H-18 L-15 28 L-27 30 Z', RUBBER_COLOR),
  /** A long tube of bullets below the barrel. */
  helix: gunPart('M14 5 H60 Q63 10 60 15 H14 Q11 10 14 5 Z', RUBBER_COLOR, 'M19 9 h36'),
  above: gunPart('M-8 -15 H46 V-9 H-8 Z', RUBBER_COLOR, 'M-3 -12 h40'),
  hand: gunPart('M-6 12 H5 L3 32 H-7 Z', RUBBER_COLOR),
} as const;

/**
 * The lower edges are at -9 or -8, so that sights stand on the top of the body without a gap.
 */
export const sights = {
  none: '',
  iron: rectanglePart(4, -13, 9, -8, STEEL_COLOR),
  carry: gunPart('M-4 -9 V-16 H26 V-9 H20 V-12 H2 V-9 Z', BODY_COLOR),
  dot: gunPart('M4 -9 V-20 H18 V-9 Z', RUBBER_COLOR) + disc(11, -15, 2.6, '#ffffff'),
  scope:
    rectanglePart(4, -13, 22, -8, STEEL_COLOR) +
    gunPart(
      'M-6 -21 H4 L7 -19 H20 L25 -23 H36 V-12 H25 L20 -14 H7 L4 -13 H-6 Z',
      RUBBER_COLOR,
      'M-2 -18 h26',
    ),
} as const;

/**
 * x is the end of the barrel. The shapes are centred on y = -1.5, like the barrel.
 */
const muzzles = {
  none: () => '',
  flash: (x: number) => gunPart(`M${x} -5 L${x + 9} -6 V3 L${x} 2 Z`, RUBBER_COLOR),
  brake: (x: number) =>
    gunPart(`M${x} -7 H${x + 12} V4 H${x} Z`, STEEL_COLOR) + line(`M${x + 6} -5 v7`, OUTLINE, 2.4),
  // Adds 26 to the length. With the default barrel of 80 it ends at 106, just within the 108 that
  // a weapon picture has to the right of the grip.
  silencer: (x: number) => gunPart(`M${x} -7 H${x + 26} V4 H${x} Z`, RUBBER_COLOR, `M${x + 4} -4 h17`),
  funnel: (x: number) => gunPart(`M${x} -4 L${x + 12} -10 V7 L${x} 1 Z`, STEEL_COLOR),
} as const;

const BIPOD_PATH = 'M0 2 L-7 26 M0 2 L8 26';

/**
 * x is 6 before the end of the handguard, so 54 by default.
 */
const attachments = {
  none: () => '',
  bipod: (x: number) =>
    `<g transform="translate(${x} 0)">${line(BIPOD_PATH, OUTLINE, 7)}${line(BIPOD_PATH, STEEL_COLOR, 2.6)}</g>`,
  grip: (x: number) => gunPart(`M${x - 5} 3 H${x + 5} L${x + 3} 20 H${x - 3} Z`, RUBBER_COLOR),
} as const;

export interface GunPlan {
  readonly stock?: keyof typeof stocks;
  readonly magazine?: keyof typeof magazines;
  readonly sight?: keyof typeof sights;
  readonly muzzle?: keyof typeof muzzles;
  readonly extra?: keyof typeof attachments;
  /** Where the body, the handguard and the barrel end, in pixels to the right of the grip. */
  readonly bodyEnd?: number;
  /**
   * A value no greater than `bodyEnd` leaves out the handguard, but still sets the place of the
   * attachment.
   */
  readonly guardEnd?: number;
  readonly barrelEnd?: number;
  /**
   * Half the thickness of the barrel.
   */
  readonly barrelRadius?: number;
}

export const GRIP_ART = gunPart('M-7 3 H6 L2 23 Q-5 25 -10 22 Z', RUBBER_COLOR);
const TRIGGER_ART = line('M6 7 q8 7 9 -3', OUTLINE, 2.6);

/** Draws a gun from its parts. */
export function longGun(plan: GunPlan): string {
  const { stock = 'solid', magazine = 'straight', sight = 'iron', muzzle = 'flash', extra = 'none' } = plan;
  const {
    bodyEnd: works = 34,
    guardEnd: guard = 60,
    barrelEnd: barrel = 80,
    barrelRadius: bore = 2.6,
  } = plan;
  // The order is the painting order. The barrel comes first, then the handguard hides its start:
  // by default the barrel runs from 34 to 80, and only the part after 60 stays visible. The
  // handguard begins 2 before the end of the body, which is painted over that seam and over the
  // tops of the magazine and grip.
  return (
    rectanglePart(works, -1.5 - bore, barrel, -1.5 + bore, STEEL_COLOR) +
    muzzles[muzzle](barrel) +
    attachments[extra](guard - 6) +
    magazines[magazine] +
    GRIP_ART +
    TRIGGER_ART +
    stocks[stock] +
    (guard > works
      ? gunPart(`M${works - 2} -8 H${guard - 3} L${guard} -5 V3 H${works - 2} Z`, BODY_COLOR) +
        line(grooves(works + 6, guard - 6, -3, 4), darker(BODY_COLOR, 0.45), 2.4)
      : '') +
    gunPart(`M-14 -9 H${works} V5 H-14 Z`, BODY_COLOR, `M-9 -5 H${works - 6}`) +
    line(`M${works - 14} 0 h8`, OUTLINE, 2.6) +
    sights[sight]
  );
}
