/*
 * Builds SVG markup for things a person can hold, as strings that callers place and turn
 * themselves. A table maps an item name to a default color and a draw function, which joins the
 * strings of small shape helpers. SVG paints later elements over earlier ones, so the order of
 * joining decides what covers what. The exported functions look up an entry, fill in the default
 * color and return the drawing at rest, with a muzzle flash, or with a drawn bow string. The
 * hand's origin and the direction to the right are shared by the drawings, so a flash or a second
 * hand can be placed by plain coordinates.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { box, disc, fineline, line, moved, OUTLINE, outlined, oval, path } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';

/**
 * The optional members decide what an item can do: without `muzzle` it gets no flash, and without
 * `drawReadyToShoot` it has no aiming picture.
 */
interface ItemDrawing {
  /**
   * Used when the caller passes no color. It tints the part that the draw function chooses, such
   * as the blade of a sword, while other parts keep fixed colors.
   */
  readonly defaultColor: Color;
  /** Draws the item pointing to the right. The hand holds it at the origin. */
  readonly draw: (color: Color) => string;
  /** Position of the muzzle flash. */
  readonly muzzle?: readonly [x: number, y: number];
  /** Draws a bow that is ready to shoot, with an arrow. */
  readonly drawReadyToShoot?: (color: Color) => string;
}

/**
 * These constants must stand above the table, because entries such as `defaultColor: WOOD` read
 * them while the module loads.
 */
const WOOD = '#a9713e';
const STEEL = '#dfe9f2';
const GOLD = '#f2b632';
const RED = '#e2493b';
const LEATHER = '#7a4a2c';
const DARK_GRIP_COLOR = '#3b3f52';

/** Position at which the other hand pulls back the string of a bow. */
export const PULLED_STRING_X = -36;

/** A straight bar between two positions: a shaft, a handle or a barrel. */
function pole(from: number, to: number, color: Color, width = 8): string {
  // The bar is centered on the x axis, where the hand is. `pole(-10, 8, color, 8)` has a half
  // width of 4 and gives the path `M-10 -4 L8 -4 L8 4 L-10 4 Z`.
  const halfWidth = width / 2;
  const polePath = `M${from} ${-halfWidth} L${to} ${-halfWidth} L${to} ${halfWidth} L${from} ${halfWidth} Z`;
  return shadedPath(polePath, color, { depth: 2, line: 4 });
}

/**
 * The gleam is passed as `inside`, so it belongs to the shaded shape and is not a separate layer
 * that callers have to order.
 */
const blade = (d: string, color: Color, gleamPath: string) =>
  shadedPath(d, color, { depth: 3, inside: line(gleamPath, '#ffffff', 3.5, 0.85) });

/** The grip of a sword, and the guard between it and the blade. */
function hilt(guardHalfLength: number, gripColor: Color): string {
  // The grip ends at 8 and the guard starts at 6, so they overlap by 2 and no gap shows between
  // them.
  const grip = pole(-10, 8, gripColor, 8);
  const guard = shadedPath(
    `M6 ${-guardHalfLength} L13 ${-guardHalfLength} L13 ${guardHalfLength} L6 ${guardHalfLength} Z`,
    GOLD,
    { depth: 3, line: 3.5 },
  );
  // The guard comes last to cover the end of the grip. Callers add the hilt after the blade for
  // the same reason: blades start at 8 or 10, and the guard reaches from 6 to 13.
  return grip + guard;
}

/**
 * `satisfies` checks the entries but keeps their exact keys, from which `HeldItem` is derived. A
 * type annotation with `Record<string, ItemDrawing>` would widen the names to any string.
 */
const itemDrawings = {
  sword: {
    defaultColor: STEEL,
    draw: (color) => blade('M10 -7 L68 -7 L82 0 L68 7 L10 7 Z', color, 'M16 -2 h50') + hilt(14, LEATHER),
  },
  greatsword: {
    defaultColor: STEEL,
    draw: (color) => {
      const longBlade = blade('M10 -11 L92 -11 L112 0 L92 11 L10 11 Z', color, 'M16 -4 h72');
      // This grip reaches back to -20, for a longer handle. The shorter grip inside `hilt` is then
      // painted over its front part, from -10 to 8.
      const longGrip = pole(-20, 10, LEATHER, 9);
      return longBlade + longGrip + hilt(20, LEATHER);
    },
  },
  katana: {
    defaultColor: STEEL,
    draw: (color) => {
      const curvedBlade = blade('M10 -5 Q50 -8 88 -20 Q78 -2 50 4 L10 5 Z', color, 'M18 -2 q34 -2 56 -10');
      const grip = pole(-16, 10, DARK_GRIP_COLOR, 8);
      // The katana has its own small guard, from 8 to 12, instead of calling `hilt`. It covers
      // both the blade's start at 10 and the grip's end at 10.
      const guard = shadedPath('M8 -9 L12 -9 L12 9 L8 9 Z', GOLD, { line: 3.5 });
      return curvedBlade + grip + guard;
    },
  },
  saber: {
    defaultColor: STEEL,
    draw: (color) => {
      const curvedBlade = blade('M10 -6 Q46 -10 78 -24 Q80 2 46 8 L10 6 Z', color, 'M16 -2 q30 -2 50 -12');
      const handGuard = line('M-10 2 q8 14 18 8', GOLD, 4);
      return curvedBlade + hilt(10, DARK_GRIP_COLOR) + handGuard;
    },
  },
  dagger: {
    defaultColor: STEEL,
    draw: (color) => blade('M8 -6 L34 -5 L46 0 L34 5 L8 6 Z', color, 'M12 -2 h22') + hilt(9, DARK_GRIP_COLOR),
  },
  axe: {
    defaultColor: STEEL,
    draw: (color) => {
      const head = shadedPath('M40 -4 Q34 -26 48 -34 Q74 -22 66 4 Q52 -2 40 -4 Z', color, {
        inside: line('M52 -28 q14 10 12 26', '#ffffff', 4, 0.8),
      });
      return pole(-16, 62, WOOD) + head;
    },
  },
  hammer: {
    defaultColor: '#8d99a8',
    draw: (color) => {
      const head = shadedPath('M46 -24 L70 -24 L70 24 L46 24 Z', color, {
        inside: line('M52 -16 v20', '#ffffff', 4, 0.5),
      });
      return pole(-14, 56, WOOD) + head;
    },
  },
  club: {
    defaultColor: WOOD,
    draw: (color) => {
      // The knots are derived from `color`, so they stay visible as darker spots when a caller
      // passes another color.
      const knots = disc(44, -3, 3, darker(color, 0.3)) + disc(56, 4, 3, darker(color, 0.3));
      const clubPath = 'M-12 -4 L14 -5 Q50 -18 66 -10 Q74 0 66 10 Q50 18 14 5 L-12 4 Z';
      return shadedPath(clubPath, color, { inside: knots });
    },
  },
  bat: {
    defaultColor: '#e3b06a',
    draw: (color) =>
      shadedPath('M-12 -4 L14 -4 Q40 -9 64 -9 Q74 0 64 9 Q40 9 14 4 L-12 4 Z', color, {
        inside: line('M30 -2 h28', '#ffffff', 3, 0.5),
      }),
  },
  spear: {
    defaultColor: STEEL,
    draw: (color) => {
      // The shaft reaches far behind the hand, to -54, so the hand holds it near the middle. It
      // ends at 72, under the head, which starts at 64.
      const shaft = pole(-54, 72, WOOD, 7);
      const head = shadedPath('M64 -10 L98 0 L64 10 Q70 0 64 -10 Z', color, { line: 4 });
      const ribbon = shadedPath('M54 -6 L64 -6 L64 6 L54 6 Z', RED, { line: 3.5 });
      return shaft + head + ribbon;
    },
  },
  trident: {
    defaultColor: '#f2c14e',
    draw: (color) => {
      const shaft = pole(-54, 66, color, 7);
      // One path holds all three prongs: a fork whose outer tips end at 98, and after the second
      // `M` a middle prong from 62 to 104.
      const prongs = lineWithOutline('M98 -16 H74 Q60 -16 60 0 Q60 16 74 16 H98 M62 0 H104', color, 5, 13);
      return shaft + prongs;
    },
  },
  staff: {
    defaultColor: RED,
    draw: (color) => {
      // The caps stick out 2 beyond the staff at both ends: it runs from -62 to 82, the caps from
      // -64 and up to 84. They are also wider, 12 instead of 9.
      const ends = pole(-64, -46, GOLD, 12) + pole(66, 84, GOLD, 12);
      return pole(-62, 82, color, 9) + ends;
    },
  },
  wand: {
    defaultColor: '#5cd6ff',
    draw: (color) => {
      const shaft = pole(-40, 52, WOOD, 7);
      const holder = shadedPath('M50 -4 Q46 -20 62 -18 L58 0 L62 18 Q46 20 50 4 Z', GOLD, { line: 3.5 });
      const gem = disc(66, 0, 11, color, outlined) + disc(69, -4, 3.5, '#ffffff');
      return shaft + holder + gem;
    },
    muzzle: [72, 0],
  },
  pickaxe: {
    defaultColor: '#9fb0c0',
    draw: (color) => {
      const head = shadedPath('M50 -38 Q64 -22 64 0 Q64 22 50 38 Q48 16 48 0 Q48 -16 50 -38 Z', color, {
        inside: line('M58 -20 q3 12 2 22', '#ffffff', 3, 0.7),
      });
      return pole(-14, 58, WOOD) + head;
    },
  },
  shovel: {
    defaultColor: '#9fb0c0',
    draw: (color) => {
      const shaft = pole(-30, 46, WOOD);
      // A bar that is shorter than it is wide, 10 by 18, so it looks like a crosswise handle at
      // the end of the shaft.
      const handle = pole(-38, -28, WOOD, 18);
      const scoop = shadedPath('M42 -13 Q66 -16 82 0 Q66 16 42 13 Z', color, {
        inside: line('M50 -5 q12 -1 20 4', '#ffffff', 3, 0.7),
      });
      return shaft + handle + scoop;
    },
  },
  rod: {
    defaultColor: '#d8603c',
    draw: (color) => {
      // The thin pole starts at 30 and the grip, painted over it, ends at 34, which hides the
      // joint.
      const bentPole = lineWithOutline('M30 0 Q80 -2 124 14', lighter(color, 0.25), 2.6, 7);
      const grip = pole(-18, 34, color, 8);
      const reel = disc(8, 9, 8, '#5c6b7a', fineline) + disc(8, 9, 3, STEEL);
      return bentPole + grip + reel;
    },
  },
  broom: {
    defaultColor: '#e8c15a',
    draw: (color) => {
      const twigs = line('M60 0 h30 M62 -7 l28 -4 M62 7 l28 4', darker(color, 0.3), 2.5);
      const brush = shadedPath('M52 -8 Q74 -20 92 -16 L94 16 Q74 20 52 8 Z', color, { inside: twigs });
      return pole(-20, 56, WOOD, 7) + brush;
    },
  },
  torch: {
    defaultColor: '#ff9e2c',
    draw: (color) => {
      const core = oval(48, 1, 12, 6, '#ffe27a');
      const flame = shadedPath('M30 -10 Q62 -20 78 0 Q62 18 30 10 Z', color, { inside: core });
      return pole(-12, 34, WOOD) + flame;
    },
  },
  net: {
    defaultColor: '#e9f2f8',
    draw: (color) => {
      const netPath = 'M52 0 Q52 -22 74 -22 Q96 -20 96 0 Q94 26 60 34 Q50 18 52 0 Z';
      // Only the fill is translucent, so what lies behind the net shows through. The meshes are a
      // separate element and keep their own opacity.
      const net = path(netPath, color, ` fill-opacity=".45"${outlined}`);
      const meshes = line('M56 10 l36 -24 M58 22 l36 -24 M62 -14 l28 30 M56 2 l20 24', '#ffffff', 2, 0.9);
      return pole(-18, 52, WOOD, 7) + net + meshes;
    },
  },
  pan: {
    defaultColor: '#4a5260',
    draw: (color) => {
      const bottom = disc(48, 0, 11, lighter(color, 0.15));
      const panPath = 'M24 0 Q26 -18 48 -18 Q70 -16 70 0 Q70 18 48 18 Q26 18 24 0 Z';
      return pole(-12, 26, WOOD) + shadedPath(panPath, color, { inside: bottom });
    },
  },
  wrench: {
    defaultColor: '#b9c6d3',
    draw: (color) =>
      shadedPath('M-12 -5 L36 -5 Q44 -16 58 -12 L50 -3 L50 4 L58 13 Q44 17 36 6 L-12 6 Z', color, {
        depth: 3,
      }),
  },
  pistol: {
    defaultColor: '#5c6b7a',
    // The barrel ends at 32 and the muzzle is at 34, so the flash starts just in front of it. Move
    // the muzzle too when the barrel changes.
    draw: (color) =>
      shadedPath('M-8 -12 L32 -12 L32 -1 L10 -1 L6 14 L-6 14 L-6 -1 L-8 -2 Z', color, {
        depth: 3,
        inside: line('M-2 -8 h26', '#ffffff', 3, 0.5),
      }),
    muzzle: [34, -7],
  },
  revolver: {
    defaultColor: '#9fb0c0',
    draw: (color) => {
      const framePath = 'M-8 -11 L38 -11 L38 -4 L16 -2 L4 0 L0 14 L-11 12 L-7 -2 Z';
      const frame = shadedPath(framePath, color, { depth: 3 });
      const cylinder = box(4, -12, 13, 12, 4, darker(color, 0.2), fineline);
      return frame + cylinder;
    },
    muzzle: [40, -8],
  },
  rifle: {
    defaultColor: '#5c6b7a',
    draw: (color) => {
      const stock = shadedPath('M-34 -6 L-8 -9 L-8 4 L-30 12 Z', WOOD);
      const framePath = 'M-10 -10 L46 -10 L46 1 L18 1 L22 16 L10 18 L6 1 L2 1 L-1 13 L-11 12 L-8 1 L-10 1 Z';
      const frame = shadedPath(framePath, color, { inside: line('M-4 -6 h40', '#ffffff', 3, 0.4) });
      const barrel = pole(44, 66, darker(color, 0.25), 6);
      const sight = box(2, -19, 18, 7, 3, darker(color, 0.2), fineline);
      // The frame covers the front of the stock and the rear of the barrel, which starts at 44
      // while the frame reaches 46.
      return stock + frame + barrel + sight;
    },
    muzzle: [68, 0],
  },
  shotgun: {
    defaultColor: '#6a7480',
    draw: (color) => {
      const stock = shadedPath('M-34 0 L-8 -9 L-4 4 L-30 14 Z', WOOD);
      const barrel = pole(-8, 64, color, 8);
      const slide = shadedPath('M20 1 L44 1 L44 9 L20 9 Z', WOOD, { line: 3.5 });
      const frame = shadedPath('M-10 -9 L14 -9 L14 4 L2 5 L-4 13 L-11 9 Z', color, { line: 4 });
      return stock + barrel + slide + frame;
    },
    muzzle: [66, 0],
  },
  sniper: {
    defaultColor: '#4f6a52',
    draw: (color) => {
      const stock = shadedPath('M-40 -5 L-8 -9 L-8 4 L-36 12 Z', color);
      const barrel = pole(40, 92, '#4a5260', 6);
      const frame = shadedPath('M-10 -10 L46 -10 L46 2 L4 2 L0 14 L-10 12 L-8 1 Z', color);
      // `pole` can only draw around the x axis, so the scope is moved up by 16. With a width of 10
      // it spans -21 to -11, just above the frame's top edge at -10.
      const scope = moved(0, -16, pole(0, 34, '#39424e', 10));
      return stock + barrel + frame + scope;
    },
    muzzle: [94, 0],
  },
  smg: {
    defaultColor: '#4a5260',
    draw: (color) => {
      const framePath = 'M-10 -12 L34 -12 L34 0 L18 0 L18 22 L8 22 L8 0 L2 0 L-1 13 L-11 12 L-8 0 Z';
      const frame = shadedPath(framePath, color, { inside: line('M-4 -8 h30', '#ffffff', 3, 0.4) });
      const barrel = pole(32, 44, darker(color, 0.2), 6);
      return frame + barrel;
    },
    muzzle: [46, -4],
  },
  minigun: {
    defaultColor: '#8d99a8',
    draw: (color) => {
      const motor = shadedPath('M-22 -14 L16 -14 L16 12 L-22 12 Z', darker(color, 0.3));
      const barrels = pole(14, 70, color, 22) + line('M20 -3 h44 M20 4 h44', darker(color, 0.45), 3);
      // The ring is 25 wide and the barrels are 22, so it stands out by 1.5 on both sides. It ends
      // at 72, just before the muzzle at 74.
      const muzzleRing = pole(62, 72, darker(color, 0.25), 25);
      return motor + barrels + muzzleRing;
    },
    muzzle: [74, 0],
  },
  launcher: {
    defaultColor: '#6b7f4a',
    draw: (color) => {
      const tube = pole(-36, 60, color, 20) + pole(-42, -32, darker(color, 0.25), 26);
      // The tip of the rocket and the muzzle are both at 84, so the flash begins at the tip.
      const rocket = shadedPath('M58 -9 L84 0 L58 9 Z', RED, { line: 4 });
      const grip = shadedPath('M2 10 L12 10 L9 22 L-1 22 Z', '#4a5260', { line: 4 });
      return tube + rocket + grip;
    },
    muzzle: [84, 0],
  },
  raygun: {
    defaultColor: '#7be0c3',
    draw: (color) => {
      const frame = shadedPath('M-10 -13 Q16 -22 34 -8 L34 1 Q12 6 4 2 L0 15 L-11 13 Z', color, {
        inside: line('M-2 -11 q14 -5 26 2', '#ffffff', 3.5, 0.8),
      });
      const rings = line('M20 -14 v16 M28 -12 v14', OUTLINE, 3);
      const tip = disc(40, -4, 6, '#ff6ad5', outlined);
      return frame + rings + tip;
    },
    muzzle: [47, -4],
  },
  bow: {
    defaultColor: '#c47a3a',
    draw: (color) => {
      // The string ends at -10, 46 above and below the hand, exactly where the bow's curve starts
      // and ends. Change both paths together.
      const string = line('M-10 -46 L-12 0 L-10 46', '#ffffff', 2.5);
      const bow = lineWithOutline('M-10 -46 Q16 -34 8 0 Q16 34 -10 46', color, 6, 14);
      return string + bow;
    },
    muzzle: [16, 0],
    // The bent bow has its tips at -16 and 42 above and below, instead of -10 and 46. The string
    // must use the same tips.
    drawReadyToShoot: (color) => {
      // The string's middle, the arrow's rear end and the feathers all use `PULLED_STRING_X`, so
      // they stay together, and code that places the pulling hand can use the same value.
      const pulledString = line(`M-16 -42 L${PULLED_STRING_X} 0 L-16 42`, '#ffffff', 2.5);
      const bentBow = lineWithOutline('M-16 -42 Q14 -32 8 0 Q14 32 -16 42', color, 6, 14);
      const arrowShaft = pole(PULLED_STRING_X, 30, WOOD, 3);
      const arrowHead = shadedPath('M28 -6 L42 0 L28 6 Z', STEEL, { line: 3 });
      // With -36 the outline runs to -26, to a point at -22, back to -36 and then in to -33, which
      // makes the notch at the rear.
      const feathersPath = `M${PULLED_STRING_X} -5 h10 l4 5 l-4 5 h-10 l3 -5 Z`;
      const feathers = shadedPath(feathersPath, RED, { line: 2.5 });
      return pulledString + bentBow + arrowShaft + arrowHead + feathers;
    },
  },
  book: {
    defaultColor: '#b8433f',
    draw: (color) => {
      const cover = shadedPath('M-6 -20 Q10 -26 26 -18 L28 16 Q10 8 -6 16 Z', color);
      const page = path('M0 -16 Q12 -20 22 -14 L23 8 Q10 4 0 9 Z', '#fff8e6');
      const text = line('M5 -9 l12 0 M5 -2 l12 0', '#9a8a78', 2);
      return cover + page + text;
    },
  },
  bottle: {
    defaultColor: '#5fc77a',
    draw: (color) =>
      shadedPath('M4 -7 L22 -7 L28 -3 L40 -3 L40 4 L28 4 L22 8 L4 8 Q-6 0 4 -7 Z', color, {
        depth: 3,
        inside: line('M8 -3 h10', '#ffffff', 3, 0.8),
      }),
  },
  /** A drumstick. */
  food: {
    defaultColor: '#c9793a',
    draw: (color) => {
      const bone = lineWithOutline('M-4 0 h16', '#fff8e6', 4, 10);
      const meat = shadedPath('M10 -4 Q18 -18 36 -12 Q48 0 36 11 Q18 18 10 4 Z', color, {
        inside: line('M20 -7 q8 -4 14 0', '#ffffff', 4, 0.5),
      });
      return bone + meat;
    },
  },
  flower: {
    defaultColor: '#ff7aa8',
    draw: (color) => {
      const stem = line('M-10 0 h34', '#3f8f4a', 5);
      const petal = oval(9, 0, 7, 5.5, color, fineline);
      // The petal lies 9 to the right of its own origin. Turning it in steps of 72 degrees, a
      // fifth of a circle, and moving it to 32 puts five petals around the flower's center.
      const petals = [0, 72, 144, 216, 288].map((angle) => moved(32, 0, petal, angle)).join('');
      const centre = disc(32, 0, 5, '#ffd65c', fineline);
      return stem + petals + centre;
    },
  },
  lantern: {
    defaultColor: '#ffd65c',
    draw: (color) => {
      // The lantern hangs down from the hand along the y axis, unlike items that extend to the
      // right.
      const handle = line('M0 0 v14', OUTLINE, 4);
      const flame = oval(0, 28, 6, 9, '#ffffff');
      const glass = shadedPath('M-12 14 L12 14 L15 40 L-15 40 Z', color, { inside: flame });
      const base = box(-16, 38, 32, 7, 3, '#8a5a36', fineline);
      return handle + glass + base;
    },
  },
  flag: {
    defaultColor: RED,
    draw: (color) => {
      const cloth = shadedPath('M46 2 Q62 12 80 2 L80 44 Q62 54 46 44 Z', color);
      return pole(-20, 84, WOOD, 6) + cloth;
    },
  },
  shield: {
    defaultColor: '#4f86d6',
    draw: (color) =>
      shadedPath('M-4 -26 Q10 -30 24 -26 Q28 12 10 28 Q-8 12 -4 -26 Z', color, {
        inside: line('M10 -30 v60 M-8 -6 h36', '#ffd65c', 6),
      }),
  },
  roundshield: {
    defaultColor: '#b8433f',
    draw: (color) => {
      const rim = oval(9, 0, 19, 26, color, outlined);
      const middle = oval(9, 0, 12, 18, lighter(color, 0.35));
      const knob = disc(9, 0, 6, GOLD, fineline);
      return rim + middle + knob;
    },
  },
  lute: {
    defaultColor: '#d08a45',
    draw: (color) => {
      const soundHole = disc(-4, 0, 5, OUTLINE);
      const body = shadedPath('M-24 0 Q-22 -17 -4 -14 Q12 -10 16 0 Q12 10 -4 14 Q-22 17 -24 0 Z', color, {
        inside: soundHole,
      });
      // The body lies around the hand, from -24 to 16, and covers the start of the neck at 8.
      return pole(8, 56, WOOD, 7) + body;
    },
  },
} satisfies Record<string, ItemDrawing>;

/**
 * A new entry in the table extends this type automatically, and other code that names items is
 * checked against it.
 */
export type HeldItem = keyof typeof itemDrawings;
export const heldItemNames = namesOf(itemDrawings);

/** Draws an item that points to the right. The hand holds it at the origin. */
export function heldSvg(item: HeldItem, color?: Color): string {
  const drawing: ItemDrawing = itemDrawings[item];
  return drawing.draw(color ?? drawing.defaultColor);
}

/** Draws the item as it shoots. Items that can't shoot look as usual. */
export function firingSvg(item: HeldItem, color?: Color): string {
  // The annotation is needed because entries without a muzzle don't have that property in their
  // inferred type.
  const { muzzle }: ItemDrawing = itemDrawings[item];
  // The flash is drawn from its own origin to the right, so moving it to the muzzle is enough. For
  // the pistol, `[34, -7]` makes it reach from 34 to 70.
  const flash = muzzle ? moved(...muzzle, MUZZLE_FLASH) : '';
  // The flash comes first, so the item is painted over it where they overlap.
  return flash + heldSvg(item, color);
}

/**
 * Functions above may use this constant because they read it only when called. Calling `firingSvg`
 * while this module is still loading, before this line, would throw.
 */
const MUZZLE_FLASH =
  path('M0 -5 L14 -16 L18 -6 L36 -10 L26 0 L36 10 L18 6 L14 16 L0 5 Z', '#ffd23f') +
  oval(10, 0, 9, 4.5, '#ffffff');

/** Draws a bow that is ready to shoot. Returns null for other items. */
export function readyToShootSvg(item: HeldItem, color?: Color): string | null {
  // The function can be taken out of its entry because it is an arrow function and doesn't depend
  // on `this`.
  const { drawReadyToShoot, defaultColor }: ItemDrawing = itemDrawings[item];
  return drawReadyToShoot ? drawReadyToShoot(color ?? defaultColor) : null;
}
