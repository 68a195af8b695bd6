/*
 * Draws square ground tiles as SVG markup, one pattern for each kind of ground. `groundTile` looks
 * up the pattern by its kind and calls it with the palette and a new `Chance` made from the seed.
 * Patterns join their shapes back to front, so the base that covers the whole tile comes first and
 * details follow. Random numbers are taken in the order of the calls, so moving a call that uses
 * `chance` changes the picture for a given seed.
 */
import type { Art } from '../Art.ts';
import { art } from '../Art.ts';
import { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, lighter, mix } from '../color.ts';
import type { Palette } from '../Palette.ts';
import { box, disc, line, oval, stroke, times } from '../shapes.ts';
import { evenlySpreadPoints } from './evenlySpreadPoints.ts';
import { grass, MEADOW_TILE_PX } from './grass.ts';

/** Size of a ground tile, except for grass. The patterns continue seamlessly in the next tile. */
const TILE_PX = 160;
const HALF_TILE_PX = TILE_PX / 2;
/** Distance of scattered drawings from the edges of the tile. */
const SCATTER_MARGIN_PX = 20;

/**
 * Covers everything before it in the markup, so patterns have to start with it.
 */
const fullTile = (color: Color): string => box(0, 0, TILE_PX, TILE_PX, 0, color);

/** Draws four squares in two shades. They are subtle, but show that an object moves over them. */
const checkerboard = (a: Color, b: Color): string =>
  fullTile(a) +
  box(HALF_TILE_PX, 0, HALF_TILE_PX, HALF_TILE_PX, 0, b) +
  box(0, HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX, 0, b);

/** Calls `draw` with the upper left corner of each quarter of the tile. */
const inEachQuarter = (draw: (x: number, y: number, i: number) => string): string =>
  times(4, (i) => draw((i % 2) * HALF_TILE_PX, Math.floor(i / 2) * HALF_TILE_PX, i));

/**
 * Spreads small drawings evenly over a tile. Wide drawings have to limit `x` themselves, or an edge of the tile cuts
 * them off.
 */
function drawScattered(chance: Chance, count: number, draw: (x: number, y: number) => string): string {
  // Maps 0 to 20 and 0.5 to 80. Shares stay below 1, so the largest result is 140, and small
  // drawings need no copies at the opposite edge.
  const toTile = (share: number) => Math.round(SCATTER_MARGIN_PX + share * (TILE_PX - 2 * SCATTER_MARGIN_PX));
  return evenlySpreadPoints(chance, count)
    .map(([x, y]) => draw(toTile(x), toTile(y)))
    .join('');
}

/**
 * Stone, tiles, mats and steel take no `chance`, so the seed makes no difference to them.
 */
type DrawGround = (palette: Palette, chance: Chance) => string;

const groundPatterns = {
  grass,

  sand: ({ ground }, chance) => {
    // A ripple is 32 wide, so the limit of 116 ends it at 148, inside the tile.
    const ripples = drawScattered(chance, 4, (x, y) =>
      line(`M${Math.min(x, 116)} ${y} q8 -5 16 0 t16 0`, darker(ground, 0.1), 3.5),
    );
    const grains = drawScattered(chance, 6, (x, y) => disc(x, y, 2.4, darker(ground, 0.16)));
    return fullTile(ground) + ripples + grains;
  },

  soil: ({ soil }, chance) => {
    // The widths are drawn one by one after the starting point of the group, so another number of
    // clods also moves the pebbles.
    const clods = drawScattered(chance, 5, (x, y) =>
      oval(x, y, chance.between(4, 8), 3.5, darker(soil, 0.13)),
    );
    const pebbles = drawScattered(chance, 4, (x, y) => disc(x, y, 2.5, lighter(soil, 0.24)));
    return checkerboard(soil, lighter(soil, 0.06)) + clods + pebbles;
  },

  snow: (_palette, chance) => {
    const hollows = drawScattered(chance, 3, (x, y) =>
      line(`M${Math.min(x, 120)} ${y} q10 7 22 0`, '#cfe2f0', 3.5),
    );
    const flakes = drawScattered(chance, 4, (x, y) => disc(x, y, 2.6, '#ffffff'));
    return checkerboard('#f4fafe', '#ecf5fb') + hollows + flakes;
  },

  stone: ({ stone }) => {
    // The surface is 4 px shorter than the slab, which leaves a darker strip visible at the
    // bottom.
    const drawSlab = (x: number, y: number, w: number, h: number, color: Color) => {
      const lowerEdge = box(x, y, w, h, 8, darker(color, 0.08));
      const surface = box(x, y, w, h - 4, 8, color);
      const highlight = line(`M${x + 12} ${y + 9} h${w * 0.4}`, lighter(color, 0.35), 4);
      return lowerEdge + surface + highlight;
    };
    // Shows through wherever no slab lies. The slabs end at 156, so the last 4 px form the joint
    // to the next tile, as wide as the one from 92 to 96.
    const joints = fullTile(darker(stone, 0.2));
    const upperSlabs = drawSlab(0, 0, 92, 76, stone) + drawSlab(96, 0, 60, 76, lighter(stone, 0.1));
    const lowerSlabs = drawSlab(0, 80, 56, 76, lighter(stone, 0.06)) + drawSlab(60, 80, 96, 76, stone);
    return joints + upperSlabs + lowerSlabs;
  },

  planks: ({ wood }, chance) => {
    /** Draws the ends of two planks that meet at `jointX`. */
    const drawRow = (y: number, jointX: number, color: Color) => {
      // Leaves a gap of 3 px around the joint: with `jointX` 118, the planks end at 116.5 and
      // start again at 119.5. The height of 37 leaves the same gap below a row, as rows are 40
      // apart.
      const leftPlank = box(0, y, jointX - 1.5, 37, 0, color);
      const rightPlank = box(jointX + 1.5, y, TILE_PX - jointX - 1.5, 37, 0, mix(color, wood, 0.25));
      // The remainder keeps the second line inside the tile: joint 118 gives 162 % 120 = 42, joint
      // 48 gives 92.
      const grain = line(
        `M${jointX - 36 + chance.between(-6, 6)} ${y + 12} h22 M${(jointX + 44) % 120} ${y + 25} h30`,
        darker(color, 0.13),
        3,
      );
      const drawNail = (x: number) => disc(x, y + 9, 2, darker(color, 0.35));
      return leftPlank + rightPlank + grain + drawNail(jointX - 8) + drawNail(jointX + 8);
    };
    const [lightColor, darkColor] = [lighter(wood, 0.2), lighter(wood, 0.13)];
    const gaps = fullTile(darker(wood, 0.26));
    const upperRows = drawRow(0, 118, lightColor) + drawRow(40, 48, darkColor);
    const lowerRows = drawRow(80, 118, lightColor) + drawRow(120, 48, darkColor);
    return gaps + upperRows + lowerRows;
  },

  tiles: ({ ground, stone }) => {
    const [lightColor, darkColor] = [lighter(ground, 0.3), mix(ground, stone, 0.5)];
    // The stroke lies half on each side of its edge. With the inset of 1 px below, it fills the
    // outer 2 px of a quarter without reaching into the next one.
    const edgeStroke = stroke(darker(darkColor, 0.14), 2);
    const edgesAndHighlights = inEachQuarter((x, y) => {
      const edge = box(x + 1, y + 1, HALF_TILE_PX - 2, HALF_TILE_PX - 2, 3, 'none', edgeStroke);
      const highlight = line(`M${x + 12} ${y + 10} h20`, '#ffffff', 4, 0.5);
      return edge + highlight;
    });
    return checkerboard(lightColor, darkColor) + edgesAndHighlights;
  },

  mats: ({ ground, leaf }) => {
    const strawColor = lighter(ground, 0.22);
    const drawMat = (x: number, y: number, w: number, h: number) => {
      const isWide = w > h;
      const surface = box(x + 1, y + 1, w - 2, h - 2, 0, strawColor);
      // Straws run along the longer side. Their offsets go from 10 to 70, which fits the 80 px
      // that each mat measures across them.
      const straws = times(6, (i) => {
        const offset = 10 + i * 12;
        const straw = isWide ? `M${x + 12} ${y + offset} h${w - 24}` : `M${x + offset} ${y + 12} v${h - 24}`;
        return line(straw, darker(strawColor, 0.06), 2);
      });
      // The two longer sides have a green border. Square mats have it on the left and right.
      const [borderWidth, borderHeight] = isWide ? [w - 2, 6] : [6, h - 2];
      const drawBorder = (left: number, top: number) =>
        box(left, top, borderWidth, borderHeight, 0, darker(leaf, 0.35));
      // One formula serves both directions. For the wide mat the second border starts at (1, 73),
      // below the first; for a square one it lies 72 px to the right of the first.
      const borders =
        drawBorder(x + 1, y + 1) + drawBorder(x + w - 1 - borderWidth, y + h - 1 - borderHeight);
      return surface + straws + borders;
    };
    const gaps = fullTile(darker(strawColor, 0.4));
    const wideMat = drawMat(0, 0, TILE_PX, HALF_TILE_PX);
    const squareMats =
      drawMat(0, HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX) +
      drawMat(HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX, HALF_TILE_PX);
    return gaps + wideMat + squareMats;
  },

  steel: ({ stone }) => {
    const plates = inEachQuarter((x, y, i) => {
      // Quarters 0 and 3 get the darker shade, so equal plates touch only at their corners.
      const color = darker(stone, i % 3 ? 0.12 : 0.16);
      const plate = box(x + 1.5, y + 1.5, HALF_TILE_PX - 3, HALF_TILE_PX - 3, 5, color);
      const highlight = box(x + 1.5, y + 1.5, HALF_TILE_PX - 3, 4, 2, lighter(color, 0.2));
      const drawRivet = (offsetX: number, offsetY: number) =>
        disc(x + offsetX, y + offsetY, 3, darker(color, 0.28));
      const rivets = drawRivet(11, 13) + drawRivet(69, 13) + drawRivet(11, 69) + drawRivet(69, 69);
      return plate + highlight + rivets;
    });
    return fullTile(darker(stone, 0.3)) + plates;
  },

  water: ({ water }, chance) => {
    // A wave is 36 wide and ends at 144 at the latest.
    const waves = drawScattered(chance, 5, (x, y) =>
      line(`M${Math.min(x, 108)} ${y} q9 -8 18 0 t18 0`, lighter(water, 0.36), 4),
    );
    const shadows = drawScattered(chance, 3, (x, y) => oval(Math.min(x, 130), y, 14, 4, darker(water, 0.1)));
    return fullTile(water) + waves + shadows;
  },

  lava: (_palette, chance) => {
    // The widest spot has a radius of 22, so it stays between 4 and 156.
    const awayFromSides = (x: number) => Math.min(Math.max(x, 26), 134);
    const hotSpots = drawScattered(chance, 5, (x, y) =>
      oval(awayFromSides(x), y, chance.between(12, 22), 8, '#ffb13b'),
    );
    const hottestSpots = drawScattered(chance, 4, (x, y) =>
      oval(awayFromSides(x), y, chance.between(6, 12), 4.5, '#ffe27a'),
    );
    return fullTile('#f2662b') + hotSpots + hottestSpots;
  },
} as const satisfies Record<string, DrawGround>;

/**
 * Derived from the keys above, so a new pattern becomes a valid kind by itself.
 */
export type GroundKind = keyof typeof groundPatterns;

/** A tile of ground seen from above, for a tiled picture: `picture(groundTile(p, 'grass'), { tiled: true })`. */
export function groundTile(palette: Palette, kind: GroundKind, seed = 0): Art {
  // Has to match the size that the pattern fills: grass draws on its own larger tile, all others
  // on `TILE_PX`.
  const tileSize = kind === 'grass' ? MEADOW_TILE_PX : TILE_PX;
  return art(tileSize, tileSize, groundPatterns[kind](palette, new Chance(seed)));
}
