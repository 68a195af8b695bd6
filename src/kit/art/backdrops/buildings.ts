/*
 * Composes four fixed-size scenes by building each layer as an SVG string and joining the strings
 * from back to front, so a later string covers an earlier one. Neighbouring layers overlap by a
 * few pixels, and the front one hides the rough edge of the one behind. Random layers take their
 * numbers from one shared `chance`, so the order in which they are computed shapes the picture as
 * well as the order in which they are joined. Both indoor scenes get their floor perspective from
 * the same line helper.
 */
import type { Chance } from '../Chance.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter, mix } from '../color.ts';
import { verticalGradient, verticalGradientBetween } from '../paint.ts';
import { bookshelf, labBench } from '../scenery/furniture.ts';
import { school, templeGate } from '../scenery/houses.ts';
import { bush } from '../scenery/plants.ts';
import { tree } from '../scenery/trees.ts';
import { fencePiece } from '../scenery/walls.ts';
import { box, disc, line, moved, outlined, oval, path, scaledAt, times } from '../shapes.ts';
import { backdrop } from './backdrop.ts';
import {
  BACKDROP_HEIGHT,
  BACKDROP_WIDTH,
  clouds,
  grassTuftDrawer,
  hills,
  horizontalBand,
  plainFloor,
  scatterOnFloor,
  sky,
  sun,
  woods,
} from './layers.ts';

/**
 * This is 800. Many positions below are plain numbers arranged around 800, so they would not
 * follow a change of `BACKDROP_WIDTH`.
 */
const MIDDLE_X = BACKDROP_WIDTH / 2;

/** A school behind a lawn, with a wide walkway to its door. */
export const schoolyard = backdrop((palette, chance) => {
  const { ground, soil, leaf, haze } = palette;
  const skyWithClouds = sky(palette, 450) + sun(290, 110, 50) + clouds(chance, 5, 80, 190);
  const distantHills = hills(chance, 392, 26, mix(leaf, haze, 0.42));
  // The forest is filled down to 470, but the lawn starts at 462 and covers its straight lower
  // edge.
  const edgeOfForest = woods(chance, 430, 30, mix(leaf, haze, 0.12), 470);
  const lawn = plainFloor(ground, 462);
  const fences = times(21, (i) => moved(i * 80 - 20, 470, fencePiece().svg));
  // The walkway widens from 200 at the door to 660 at the bottom, centred on x = 800. The edges
  // and the grass test below depend on these corners.
  const walkway = path('M700 474 H900 L1130 720 H470z', lighter(soil, 0.25));
  const walkwayEdges = path(
    'M700 474 H712 L490 720 H470z M900 474 H888 L1110 720 H1130z',
    darker(soil, 0.04),
  );
  const schoolBuilding = scaledAt(800, 476, 1.12, school(palette).svg);
  const grass = scatterOnFloor(chance, 480, 46, (x, y, size) => {
    // The limit grows a little faster than half the walkway's width, so tufts keep their distance.
    // At y = 600 the walkway reaches about 218 from the middle and grass starts beyond 256.
    // Rejected tufts are dropped, not moved, so fewer than 46 may appear.
    const isBesideWalkway = Math.abs(x - MIDDLE_X) > 130 + (y - 474);
    return isBesideWalkway ? grassTuftDrawer(ground)(x, y, size) : '';
  });
  const bushes = [490, 1110].map((x) => moved(x, 486, bush(palette, x).svg)).join('');
  const leftTree = scaledAt(180, 560, 1.6, tree(palette, 'round', 2).svg);
  const rightTree = scaledAt(1420, 560, 1.6, tree(palette, 'round', 6).svg);
  return (
    skyWithClouds +
    distantHills +
    edgeOfForest +
    lawn +
    fences +
    walkway +
    walkwayEdges +
    schoolBuilding +
    grass +
    bushes +
    leftTree +
    rightTree
  );
});

/** A bright room with screens, two tanks and a bench with equipment. */
export const laboratory = backdrop((palette, chance) => {
  const { haze, sky: skyColor, stone, main, secondary, water } = palette;
  const wallColor = mix(skyColor, haze, 0.35);
  const wallGradient = verticalGradientBetween(0, 480, lighter(wallColor, 0.1), wallColor);
  const wall = horizontalBand(0, 480, wallGradient);
  const wallPanels = times(9, (i) => line(`M${i * 200} 0 V470`, darker(wallColor, 0.1), 4));
  const stripe = horizontalBand(300, 12, mix(wallColor, main, 0.55));
  const lamps = times(4, (i) => drawCeilingLamp(130 + i * 400));
  // The vertical steps add up to 0, so the curve ends at the height where it began. Its width of
  // 144 stays inside the 174 wide screen.
  const heartbeatScreen = drawScreenWithCurve(420, '#7ed63f', 'h30 l10 -32 l16 58 l14 -40 l10 14 h64');
  const waveScreen = drawScreenWithCurve(984, '#ffc83d', 'q16 -50 32 0 t32 0 t32 0 t32 0 t22 0');
  const leftTank = drawLiquidTank(chance, 250, water, stone);
  const rightTank = drawLiquidTank(chance, 1350, '#c48bf0', stone);
  // Covers 456 to 476, which hides the lower ends of the panel lines and the tank bases, both of
  // which stop at 470. The floor then overlaps it from 474.
  const skirtingBoard = horizontalBand(456, 20, mix(secondary, wallColor, 0.35));
  const tiles = drawTiledFloor(stone);
  const bench = scaledAt(800, 488, 1.25, labBench(palette).svg);
  const books = scaledAt(90, 500, 1.15, bookshelf(palette).svg);
  return (
    wall +
    wallPanels +
    stripe +
    lamps +
    heartbeatScreen +
    waveScreen +
    leftTank +
    rightTank +
    skirtingBoard +
    tiles +
    bench +
    books
  );
});

/** Draws a lamp and the light that falls from it. `x` is the left end of the lamp. */
function drawCeilingLamp(x: number): string {
  const lamp = box(x, 0, 140, 20, 8, '#ffffff');
  // The light spreads by 60 on each side, from 140 wide at the lamp to 260 at y = 168, where the
  // gradient has become fully transparent and leaves no visible edge.
  const light = path(
    `M${x} 18 h140 l60 150 h-260z`,
    verticalGradientBetween(18, 168, '#ffffff66', '#ffffff00'),
  );
  return lamp + light;
}

/** Draws a screen with a curve. `curvePath` continues from the left end of the curve. */
function drawScreenWithCurve(x: number, color: Color, curvePath: string): string {
  const frame = box(x, 150, 196, 128, 12, '#2b4354', outlined);
  const screen = box(x + 11, 161, 174, 106, 6, '#123240');
  const curve = line(`M${x + 22} 216 ${curvePath}`, color, 5);
  const linesOfText = line(`M${x + 22} 182 h44 M${x + 22} 250 h80`, faded('#ffffff', 0.5), 4);
  return frame + screen + curve + linesOfText;
}

/** Draws a glass tank with a bubbling liquid. `x` is its middle. */
function drawLiquidTank(chance: Chance, x: number, liquidColor: Color, metalColor: Color): string {
  const glass = box(x - 52, 196, 104, 250, 20, faded('#ffffff', 0.5), outlined);
  const liquid = box(x - 44, 226, 88, 212, 14, verticalGradient(lighter(liquidColor, 0.35), liquidColor));
  const bubbles = times(9, () => {
    // With a radius of at most 8, these ranges keep each bubble inside the liquid, which reaches
    // 44 to both sides and from 226 to 438.
    const [bubbleX, bubbleY] = [x + chance.between(-32, 32), chance.between(250, 424)];
    return disc(bubbleX, bubbleY, chance.between(3, 8), '#ffffff', ' opacity=".55"');
  });
  const reflection = line(`M${x - 34} 218 V410`, '#ffffff', 8, 0.65);
  // The lid and the base come last because they cover the rounded ends of the glass, and the base
  // also the bottom of the liquid.
  const lid = box(x - 62, 182, 124, 28, 8, lighter(metalColor, 0.2), outlined);
  const base = box(x - 62, 434, 124, 36, 8, metalColor, outlined);
  return glass + liquid + bubbles + reflection + lid + base;
}

/** Draws a floor of square tiles. They look larger towards the viewer. */
function drawTiledFloor(color: Color): string {
  const floorY = 474;
  const surface = plainFloor(lighter(color, 0.2), floorY);
  // The distance between these lines grows by 24 each time (24, 48, 72, 96), which makes the rows
  // look deeper towards the viewer.
  const gapsAcross = [500, 524, 572, 644, 740].map((y) => `M0 ${y} H${BACKDROP_WIDTH}`);
  const gapsTowardsViewer = linesTowardsViewer({
    farY: floorY + 6,
    farSpacing: 110,
    nearSpacing: 240,
    linesPerSide: 8,
  });
  const gapPaths = [...gapsAcross, ...gapsTowardsViewer];
  const gaps = gapPaths.map((gapPath) => line(gapPath, darker(color, 0.02), 3, 0.7)).join('');
  return surface + gaps;
}

/**
 * The ratio of the two spacings sets the strength of the perspective. For lines across the whole
 * back edge, `linesPerSide * farSpacing` must reach at least 800, half the picture's width.
 */
interface LinesTowardsViewer {
  /** Where the lines begin: a few pixels below the upper edge of the floor. */
  readonly farY: number;
  /**
   * Distance between neighbouring lines at `farY`.
   */
  readonly farSpacing: number;
  /**
   * Distance between neighbouring lines at the bottom of the picture.
   */
  readonly nearSpacing: number;
  /**
   * Lines on each side of the middle one, so 8 gives 17 lines in total.
   */
  readonly linesPerSide: number;
}

/** Returns the paths of lines that run towards the viewer: one in the middle, the others on both sides of it. */
function linesTowardsViewer(lines: LinesTowardsViewer): string[] {
  const paths: string[] = [];
  for (let i = -lines.linesPerSide; i <= lines.linesPerSide; i++) {
    // Both ends are multiples of `i` from the middle, so all the lines would meet in one vanishing
    // point. For the tiles, `i` = 1 runs from (910, 480) to (1040, 720).
    const farX = MIDDLE_X + i * lines.farSpacing;
    const nearX = MIDDLE_X + i * lines.nearSpacing;
    paths.push(`M${farX} ${lines.farY} L${nearX} ${BACKDROP_HEIGHT}`);
  }
  return paths;
}

/** A temple gate at the end of a stone path, between blossoming trees. */
export const templeCourt = backdrop((palette, chance) => {
  const { stone, leaf, haze, ground, main } = palette;
  const skyWithSun = sky(palette, 470) + sun(800, 230, 88, '#ffe6b8');
  const farHills = hills(chance, 350, 60, mix(leaf, haze, 0.62));
  const nearHills = hills(chance, 410, 34, mix(leaf, haze, 0.36));
  const edgeOfForest = woods(chance, 450, 30, mix(leaf, haze, 0.08), 480);
  const lawn = plainFloor(lighter(ground, 0.06), 474);
  const stonePath = path('M640 480 H960 L1300 720 H300z', stone);
  // Towards the viewer, the slabs look larger and the path wider.
  const gapsBetweenSlabs = times(5, (i) => {
    // The quadratic terms make the slabs deeper towards the front, and `widening` keeps the line
    // ends on the sloping sides of the path. For `i` = 2, `y` is 568 and the line runs from 518 to
    // 1082.
    const y = 496 + i * i * 11 + i * 14;
    const widening = i * i * 15 + i * 20;
    return line(`M${618 - widening} ${y} H${982 + widening}`, darker(stone, 0.2), 4);
  });
  const gate = scaledAt(800, 500, 1.7, templeGate(palette).svg);
  const grass = scatterOnFloor(chance, 490, 34, (x, y, size) => {
    // The factor 1.4 roughly follows the slope of the path's sides, which leaves a strip of about
    // 45 free of grass.
    const isBesidePath = Math.abs(x - MIDDLE_X) > 200 + (y - 474) * 1.4;
    return isBesidePath ? grassTuftDrawer(ground)(x, y, size) : '';
  });
  const leftTree = scaledAt(200, 580, 1.9, tree(palette, 'blossom', 3).svg);
  const rightTree = scaledAt(1420, 590, 2, tree(palette, 'blossom', 8).svg);
  // Drawn around the origin, so that `moved` can place the same petal anywhere.
  const petal = oval(0, 0, 7, 4, mix('#ffc0d6', main, 0.08));
  const fallingPetals = times(40, () => {
    const [x, y] = [chance.between(0, BACKDROP_WIDTH), chance.between(120, 700)];
    return moved(x, y, petal, chance.between(0, 180));
  });
  return (
    skyWithSun +
    farHills +
    nearHills +
    edgeOfForest +
    lawn +
    stonePath +
    gapsBetweenSlabs +
    gate +
    grass +
    leftTree +
    rightTree +
    fallingPetals
  );
});

/** A living room or a shop. */
export const room = backdrop((palette) => {
  // Nothing here uses `chance`, so the drawing depends on the palette alone.
  const { paper, main, wood, secondary } = palette;
  const wallColor = mix(paper, main, 0.16);
  const wall = horizontalBand(0, 490, wallColor);
  const wallpaperStripes = times(20, (i) => box(i * 80, 0, 40, 490, 0, lighter(wallColor, 0.2)));
  const curtainRodColor = darker(wood, 0.1);
  const windows = drawWindow(330, secondary, curtainRodColor) + drawWindow(1030, secondary, curtainRodColor);

  const panelling = horizontalBand(400, 92, lighter(wood, 0.46));
  const panels = times(16, (i) => box(i * 100 + 10, 416, 80, 52, 5, lighter(wood, 0.6)));
  const upperTrim = horizontalBand(396, 9, '#ffffff');
  // Overlaps the floor by 2, and the floorboards, drawn later, cover that part.
  const skirtingBoard = horizontalBand(478, 16, '#ffffff');
  const lowerWall = panelling + panels + upperTrim + skirtingBoard;

  const floorboards = drawFloorboards(lighter(wood, 0.14), 492);
  // The visible border is 36 wide at the sides but only 10 at the front and back, as on a carpet
  // seen at a low angle.
  const carpetEdge = oval(800, 620, 420, 66, mix(main, '#ffffff', 0.35));
  const carpet = oval(800, 620, 384, 56, mix(main, '#ffffff', 0.62));
  return wall + wallpaperStripes + windows + lowerWall + floorboards + carpetEdge + carpet;
});

/** Draws a window with curtains and a view of green hills. `x` is the left edge of the glass. */
function drawWindow(x: number, curtainColor: Color, rodColor: Color): string {
  const frame = box(x - 14, 96, 268, 232, 10, '#ffffff');
  const skyOutside = box(x, 110, 240, 204, 4, verticalGradient('#8fd4f5', '#e4f7ff'));
  // The vertical steps add up to 0, so the hills end exactly on the lower edge of the glass at
  // 314.
  const hillsOutside = path(`M${x} 314 v-44 q60 -40 120 -8 q60 -36 120 2 v50z`, '#8cc98a');
  const uprightBar = box(x + 114, 110, 12, 204, 0, '#ffffff');
  const crossbar = box(x, 204, 240, 12, 0, '#ffffff');
  // Bulges to `x + 26` halfway down and so covers a strip of the glass. The right curtain mirrors
  // it around the window's middle, `x + 120`.
  const leftCurtain = `M${x - 34} 84 q70 20 60 120 q-8 90 -60 120z`;
  const rightCurtain = `M${x + 274} 84 q-70 20 -60 120 q8 90 60 120z`;
  const curtains = path(`${leftCurtain} ${rightCurtain}`, curtainColor);
  // Drawn last to hide the upper ends of the curtains, which start at 84, behind the rod.
  const curtainRod = box(x - 50, 74, 340, 16, 8, rodColor);
  return frame + skyOutside + hillsOutside + uprightBar + crossbar + curtains + curtainRod;
}

/** Draws floorboards that run towards the viewer. They look wider there. */
function drawFloorboards(color: Color, y: number): string {
  const surface = plainFloor(color, y);
  // Nine lines per side reach 828 from the middle at the back, just past the picture's edges.
  const gapPaths = linesTowardsViewer({ farY: y + 8, farSpacing: 92, nearSpacing: 190, linesPerSide: 9 });
  const gaps = gapPaths.map((gapPath) => line(gapPath, darker(color, 0.17), 3.5)).join('');
  return surface + gaps;
}
