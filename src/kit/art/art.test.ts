/*
 * Checks the drawing kit as a whole by drawing its pictures and looking at the results. Single
 * objects are rendered to pixels to find drawings that are cut off, while composed pictures and
 * icons are checked by searching their SVG markup. Stretchable pictures are checked by the numbers
 * of their edges in all palettes. The credits depend on which icons have been drawn before, so
 * that test draws its own icon first.
 */
import { Resvg } from '@resvg/resvg-js';
import { describe, expect, it } from 'vitest';
import { heldItemPicture } from '../figures/person/heldItemPicture.ts';
import * as kit from './index.ts';

const { forest } = kit.palettes;
/**
 * Shapes vary with the seed, so one seed could fit into its rectangle while another is cut off.
 * Six seeds give names such as 'bush 0' to 'bush 5', which tell in a failure which variant is
 * wrong.
 */
const seededVariants = (name: string, draw: (seed: number) => kit.Art) =>
  Object.fromEntries([0, 1, 2, 3, 4, 5].map((seed) => [`${name} ${seed}`, draw(seed)]));

/** Pictures with space around the drawing: no outline may touch the edge. */
const freestandingPictures: Readonly<Record<string, kit.Art>> = {
  ...Object.fromEntries(
    (Object.keys(kit.trees) as kit.TreeKind[]).map((kind) => [`${kind} tree`, kit.tree(forest, kind, 3)]),
  ),
  ...seededVariants('bush', (seed) => kit.bush(forest, seed)),
  ...seededVariants('rock', (seed) => kit.rock(forest, seed)),
  ...seededVariants('seaweed', (seed) => kit.seaweed('#3fae7a', seed)),
  'an icon': kit.icon('noto:coin', 60),
  'a held sword': heldItemPicture('sword'),
  'a held shield': heldItemPicture('shield', 60),
  bed: kit.bed(forest),
  boat: kit.boat(forest),
  bookshelf: kit.bookshelf(forest),
  barrel: kit.barrel(forest),
  campfire: kit.campfire(forest),
  car: kit.car(),
  chest: kit.chest(forest),
  'open chest': kit.chest(forest, true),
  coral: kit.coral(),
  crate: kit.crate(forest),
  crystals: kit.crystals(),
  door: kit.door(forest),
  'open door': kit.door(forest, true),
  flower: kit.flower(forest),
  house: kit.house(forest),
  hut: kit.hut(forest),
  labBench: kit.labBench(forest),
  lamp: kit.lamp(),
  lilyPad: kit.lilyPad(forest, 1),
  'loaded cart': kit.mineCart(forest, '#ffc531'),
  mushroom: kit.mushroom(),
  pot: kit.pot(),
  school: kit.school(forest),
  'sign to the left': kit.signpost(forest, 'left'),
  'sign to the right': kit.signpost(forest, 'right'),
  stall: kit.marketStall(forest),
  table: kit.table(forest),
  templeGate: kit.templeGate(forest),
  tent: kit.tent(forest),
  torch: kit.torch(forest),
  tower: kit.tower(forest),
  tuft: kit.tuftOfGrass(forest),
  arrowMarker: kit.arrowMarker(),
  bullet: kit.bullet(),
  dazed: kit.dizzyStars(),
  energyBall: kit.energyBall(),
  gemStone: kit.gemStone(kit.oreColors.ruby),
  healing: kit.healingCrosses(),
  hitStar: kit.hitStar(),
  muzzleFlash: kit.muzzleFlash(),
  slashArc: kit.slashArc(),
  smokePuff: kit.smokePuff(),
  targetRing: kit.targetRing(),
  ...Object.fromEntries(
    [kit.explosionFrames(), kit.puffFrames(), kit.splashFrames(), kit.fireFrames()].flatMap((frames, clip) =>
      frames.map((frame, i) => [`clip ${clip}, frame ${i}`, frame] as const),
    ),
  ),
};

/** Returns the highest alpha, 0 to 255, among the outermost pixels of a picture. */
function maxEdgeAlpha({ x, y, width, height, svg }: kit.Art): number {
  // The view box is the picture's own rectangle, so whatever lies outside it is lost here too. The
  // image has the same size, which makes one design pixel one image pixel.
  const markup = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="${x} ${y} ${width} ${height}" width="${width}" height="${height}">${svg}</svg>`;
  // System fonts are switched off so that the result doesn't depend on the machine.
  const {
    pixels,
    width: columns,
    height: rows,
  } = new Resvg(markup, { font: { loadSystemFonts: false } }).render();
  // Pixels are stored row by row with four bytes each, and alpha is the last of them. In an image
  // with 60 columns, column 5 of row 2 is at (2 * 60 + 5) * 4 + 3 = 503.
  const alpha = (column: number, row: number) => pixels[(row * columns + column) * 4 + 3] ?? 0;
  let highest = 0;
  // The two loops cover the top and bottom rows, then the left and right columns. Corners are read
  // twice, which makes no difference to a maximum.
  for (let i = 0; i < columns; i++) highest = Math.max(highest, alpha(i, 0), alpha(i, rows - 1));
  for (let i = 0; i < rows; i++) highest = Math.max(highest, alpha(0, i), alpha(columns - 1, i));
  return highest;
}

/** Returns the ids in references such as `url(#gradient)` and `href="#shape"`. */
const idsUsedIn = (svg: string) => [...svg.matchAll(/(?:url\(|href=")#([^)"]+)/g)].map(([, id]) => id);

describe('pictures', () => {
  it('a drawing of a single object is not cut off at the edges of its picture', () => {
    // An alpha of up to 60 of 255 is accepted, so soft glows and smoothed edges may reach the
    // border, but a solid outline may not.
    const cutOffPictures = Object.entries(freestandingPictures).filter(
      ([, picture]) => maxEdgeAlpha(picture) > 60,
    );
    // Comparing names instead of a count makes a failure list the pictures that are cut off.
    expect(cutOffPictures.map(([name]) => name)).toEqual([]);
  });

  it('a composed picture contains every gradient and filter that it uses', () => {
    const composedPicture = kit.compose(
      kit.icon('noto:coin', 40),
      kit.at(60, 0, kit.icon('noto:gem-stone', 40)),
      kit.at(120, 0, kit.icon('noto:raised-hand', 40)),
      kit.silhouette('#ff0000', kit.chest(forest, true)),
      kit.stretched(kit.panel(forest), 400, 300),
    );

    const usedIds = idsUsedIn(composedPicture.svg);
    // The quotes make the whole id match, so a definition of "a12" doesn't count as one for "a1".
    const missingIds = usedIds.filter((id) => !composedPicture.svg.includes(` id="${id}"`));
    // Without this check, the test would also pass if the pattern found no references at all.
    expect(usedIds.length).toBeGreaterThan(10);
    expect(missingIds).toEqual([]);
  });

  it('a stretchable picture has space between its fixed edges, however round its corners are', () => {
    // Corner radii come from the palette, so a picture that fits in one palette can have edges
    // that are too wide in another.
    for (const palette of Object.values(kit.palettes)) {
      const stretchablePictures = [
        kit.panel(palette),
        kit.card(palette),
        kit.row(palette),
        kit.slot(palette),
        kit.ribbon(palette.main, palette.roundness),
        kit.buttonFace(palette.primaryButton, 44, palette.roundness),
        kit.barFill(palette.main, 8),
        kit.counterBackground(palette, 44),
        kit.toastBackground(palette),
        kit.speechBubble(),
      ];
      for (const { width, height, edges } of stretchablePictures) {
        // Edges from `nineSlice` are rounded up to even widths: 33 becomes 34 on both sides, so
        // the picture must be wider than 68. Otherwise no middle part would be left to stretch.
        expect(edges!.left + edges!.right).toBeLessThan(width);
        expect(edges!.top + edges!.bottom).toBeLessThan(height);
      }
    }
  });
});

describe('icons', () => {
  it('a misspelled icon name throws an error that suggests similar names', () => {
    expect(() => kit.icon('noto:tropicalfish', 40)).toThrow(/tropical-fish/);
  });

  it('only large icons with several colours have an outline, unless it is switched off', () => {
    // Searches the markup for the outline colour, so this works only with icons that don't contain
    // that colour themselves.
    const hasOutline = ({ svg }: kit.Art) => svg.includes(kit.OUTLINE);

    // The other three icons differ from the first in one property each: size, icon set or option.
    // That shows which property removes the outline.
    const outlines = {
      largeIcon: hasOutline(kit.icon('noto:red-heart', 60)),
      smallIcon: hasOutline(kit.icon('noto:red-heart', 20)),
      singleColorIcon: hasOutline(kit.icon('game-icons:hearts', 60)),
      iconWithoutOutline: hasOutline(kit.icon('noto:red-heart', 60, { outline: false })),
    };

    expect(outlines).toEqual({
      largeIcon: true,
      smallIcon: false,
      singleColorIcon: false,
      iconWithoutOutline: false,
    });
  });

  it('the credits name each used icon below the licence of its icon set, and no unused icon sets', () => {
    kit.icon('game-icons:crossed-swords', 40);
    const creditsForAllDrawnIcons = kit.iconCredits();
    // The pattern requires the licence to come before the icon name, with any number of lines
    // between them.
    expect(creditsForAllDrawnIcons).toMatch(/CC BY 3\.0[\s\S]*crossed-swords/);

    // A list of names limits the credits to those icons, although the icon drawn above belongs to
    // another set.
    const creditsForCoin = kit.iconCredits(['noto:coin']);
    expect(creditsForCoin).not.toMatch(/game-icons/);
  });
});
