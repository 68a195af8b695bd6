/*
 * Draws the city in four strips: the sky, distant houses, nearer houses and the closest roofs.
 * Each strip comes from `stripPiece`, which has its drawing function make two variants and puts
 * them into one component, where the controller `sky` picks the variant and `turned` mirrors it.
 * The drawing functions return SVG text in the coordinates of the whole piece, with y growing
 * downwards. Texts are joined with `+`, and what comes later covers what comes earlier.
 */
import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  art,
  artAt,
  box,
  Chance,
  component,
  darker,
  disc,
  faded,
  horizontalGradient,
  lettering,
  lighter,
  line,
  mix,
  moved,
  path,
  picture,
  sky,
  stars,
  stroke,
  times,
  verticalGradient,
} from '#kit';
import { night } from './palette.ts';

/** Four pieces of this width cover the widest screen while the row scrolls to the next piece. */
const PIECE_WIDTH = 800;
const PIECE_HEIGHT = 720;
const { stone, haze, sky: skyColor } = night;

/**
 * A piece of the sky or of a row of houses, in two variants that can also be mirrored. All pieces have the same edges,
 * so they fit together in any order.
 */
function stripPiece(
  name: string,
  top: number,
  drawVariant: (random: Chance, variant: 0 | 1) => string,
  { behind = [], inFront = [] }: { behind?: readonly PartSource[]; inFront?: readonly PartSource[] } = {},
): ComponentSource {
  // The seed comes from the variant and the length of the name: `skyMap` has 6 letters, so its
  // variants get 18 and 19. A name of another length therefore gives another drawing. The art
  // starts at `top` to leave out the empty area above: with `top` 340, a roof at y 400 is drawn at
  // 60, and the picture's own `y` brings it back to 400.
  const variantArt = (variant: 0 | 1): Art =>
    art(
      PIECE_WIDTH,
      PIECE_HEIGHT - top,
      moved(0, -top, drawVariant(new Chance(variant + name.length * 3), variant)),
    );
  // Mirroring with `scaleX: -1` makes the picture extend to the left of its x, so x moves to the
  // right edge to cover the same area. Parts in `behind` and `inFront` aren't mirrored along and
  // must react to `turned` themselves.
  return component(name, PIECE_WIDTH, PIECE_HEIGHT, {
    clickThrough: true,
    controllers: { sky: ['0', '1'], turned: ['no', 'yes'] },
    parts: [
      ...behind,
      picture(variantArt(0), {
        y: top,
        pages: { sky: { 1: { art: variantArt(1) } }, turned: { yes: { x: PIECE_WIDTH, scaleX: -1 } } },
      }),
      ...inFront,
    ],
  });
}

/**
 * Three bars with round ends, each 15 lower, 24 further right and 60 narrower than the one above.
 * A width of 300 gives 300, 240 and 180, so the width must be more than 120.
 */
const clouds = (x: number, y: number, width: number): string =>
  times(3, (i) => box(x + i * 24, y + i * 15, width - i * 60, 15, 7.5, faded(haze, 0.5 - i * 0.12)));

export const skyStrip = stripPiece(
  'skyMap',
  0,
  (random, variant) =>
    sky(night, 640) +
    stars(random, 90, 420) +
    (variant ? clouds(90, 190, 300) + clouds(470, 120, 230) : clouds(300, 150, 280)),
);

/**
 * As y grows downwards, `minRoofY` belongs to the tallest house.
 */
interface HouseRow {
  readonly minRoofY: number;
  readonly maxRoofY: number;
  readonly color: Color;
  readonly litWindowColors: readonly Color[];
  /** How much darker unlit windows are than the wall, from 0 to 1. Smaller for distant houses. */
  readonly darkWindowShade: number;
}

/** Draws a row of houses across the whole piece. */
function drawHouses(
  random: Chance,
  { minRoofY, maxRoofY, color, litWindowColors, darkWindowShade }: HouseRow,
): string {
  const count = 6;
  // The outermost edges are exactly 0 and 800, so that houses end where the next piece begins.
  // Only the inner edges move, by up to 20: the one for `i` = 3 lies between 380 and 420.
  const houseEdges = Array.from({ length: count + 1 }, (_, i) =>
    i % count ? Math.round((i / count) * PIECE_WIDTH + random.between(-20, 20)) : (i / count) * PIECE_WIDTH,
  );
  // All houses draw from the same `random`, so an additional call shifts the values of everything
  // that follows.
  return times(count, (i) => {
    const [x, width] = [houseEdges[i]!, houseEdges[i + 1]! - houseEdges[i]!];
    const roofY = Math.round(random.between(minRoofY, maxRoofY));
    const houseColor = mix(color, darker(color, 0.25), random.next());
    // A house 133 wide gets floor(109 / 26) = 4 columns. The last window ends at least 20 before
    // the right wall.
    const columns = Math.floor((width - 24) / 26);
    // Seven rows reach 264 below the roof. For the highest roof of the nearer houses, at 400, that
    // is y 664, just past `ROOF_Y`.
    const windows = times(columns * 7, (n) => {
      const [windowX, windowY] = [x + 16 + (n % columns) * 26, roofY + 28 + Math.floor(n / columns) * 36];
      return box(
        windowX,
        windowY,
        14,
        20,
        2,
        random.next() > 0.5 ? random.pick(litWindowColors) : darker(houseColor, darkWindowShade),
      );
    });
    const mast =
      random.next() > 0.55
        ? line(`M${x + width / 2} ${roofY} v-40`, houseColor, 5) +
          disc(x + width / 2, roofY - 42, 4.5, '#ff5a6a')
        : '';
    // The mast comes first, so that its foot is behind the roof, and the windows come last, on top
    // of the wall.
    return (
      mast +
      box(x, roofY, width, PIECE_HEIGHT - roofY, 0, verticalGradient(lighter(houseColor, 0.12), houseColor)) +
      box(x, roofY, width, 7, 0, lighter(houseColor, 0.3)) +
      windows
    );
  });
}

const distantColor = mix(stone, haze, 0.7);
const distantLightColor = faded('#ffd9f0', 0.5);

/** A viewing tower that is taller than all houses. */
const viewingTower = (x: number, top: number): string =>
  line(`M${x} ${top} v-46`, lighter(distantColor, 0.2), 5) +
  disc(x, top - 48, 5, '#ff5a6a') +
  path(
    `M${x - 12} ${top} h24 L${x + 30} ${PIECE_HEIGHT} h-60z`,
    horizontalGradient(lighter(distantColor, 0.3), distantColor, darker(distantColor, 0.1)),
  ) +
  box(x - 36, top + 46, 72, 28, 14, lighter(distantColor, 0.34)) +
  times(5, (i) => box(x - 27 + i * 12, top + 54, 7, 10, 2, distantLightColor));

const ferrisWheel = (x: number, y: number, r: number): string =>
  line(
    `M${x} ${y} L${x - 58} ${PIECE_HEIGHT} M${x} ${y} L${x + 58} ${PIECE_HEIGHT}`,
    lighter(distantColor, 0.16),
    9,
  ) +
  times(8, (i) => {
    // The spokes are 45 degrees apart. `i` = 2 gives about (0, r), straight below the hub.
    const [dx, dy] = [Math.cos((i * Math.PI) / 4) * r, Math.sin((i * Math.PI) / 4) * r];
    return (
      line(`M${x} ${y} l${dx} ${dy}`, lighter(distantColor, 0.24), 3) +
      disc(x + dx, y + dy, 10, i % 2 ? distantLightColor : faded('#9fe8ff', 0.5))
    );
  }) +
  disc(x, y, r, 'none', stroke(lighter(distantColor, 0.3), 7)) +
  disc(x, y, 11, lighter(distantColor, 0.4));

/** Adds a landmark to one variant, but not to its mirrored version, so that it appears less often. */
const placeLandmark = (sky: '0' | '1', x: number, halfWidth: number, svg: string): PartSource =>
  picture(artAt(-halfWidth, 190, 2 * halfWidth, 290, svg), { x, visibleOn: { sky: [sky], turned: ['no'] } });

/**
 * The landmarks stand behind the houses, which hide their lower ends: their art stops at y 480,
 * and no roof here is lower than 470. The wheel with its cabins spans y 196 to 412 and 108 to each
 * side, so it fits into the half width of 112.
 */
export const distantHousesStrip = stripPiece(
  'phantomMap',
  190,
  (random) =>
    drawHouses(random, {
      minRoofY: 350,
      maxRoofY: 470,
      color: distantColor,
      litWindowColors: [faded('#ffd9f0', 0.24)],
      darkWindowShade: 0.08,
    }),
  {
    behind: [
      placeLandmark('0', 250, 36, viewingTower(0, 250)),
      placeLandmark('1', 430, 112, ferrisWheel(0, 304, 98)),
    ],
  },
);

/**
 * Masts with their lights rise about 47 above a roof. The highest roof at 400 leaves 60 below the
 * strip's top of 340, so they aren't cut off.
 */
export const housesStrip = stripPiece('buildingMap', 340, (random) =>
  drawHouses(random, {
    minRoofY: 400,
    maxRoofY: 560,
    color: mix(stone, skyColor, 0.42),
    litWindowColors: ['#ffe08a', '#ffd06a', '#9fe8ff'],
    darkWindowShade: 0.3,
  }),
);

/**
 * The ground line for signs, tanks, air conditioners and lamp poles, which are all drawn upwards
 * from it.
 */
const ROOF_Y = 650;
const roofColor = mix(stone, skyColor, 0.72);

/** A neon sign on two posts. Mirrored pieces have signs of their own, because the text must not be mirrored. */
function neonSign(
  sky: '0' | '1',
  turned: 'no' | 'yes',
  x: number,
  caption: string,
  color: Color,
): PartSource {
  const [width, height] = [124, 104];
  // The origin is the middle of the sign's foot. The margins of 4 and 2 make room for the half of
  // the border, 2.5 wide, that lies outside the box.
  const signArt = artAt(
    -width / 2 - 4,
    -height - 2,
    width + 8,
    height + 2,
    line('M-38 0 v-40 M38 0 v-40', darker(roofColor, 0.3), 8) +
      box(-width / 2, 2 - height, width, 66, 10, darker(roofColor, 0.45), stroke(color, 5)) +
      lettering(0, -54, 40, caption, '#ffffff', ` stroke="${color}" stroke-width="5" paint-order="stroke"`),
  );
  return picture(signArt, { x, y: ROOF_Y, visibleOn: { sky: [sky], turned: [turned] } });
}

const waterTank = (x: number): string =>
  line(
    `M${x + 12} ${ROOF_Y} v-36 M${x + 68} ${ROOF_Y} v-36 M${x + 12} ${ROOF_Y - 6} l56 -26`,
    darker(roofColor, 0.4),
    7,
  ) +
  box(
    x,
    ROOF_Y - 96,
    80,
    62,
    6,
    horizontalGradient(lighter(roofColor, 0.34), roofColor, darker(roofColor, 0.2)),
  ) +
  line(`M${x + 2} ${ROOF_Y - 78} h76 M${x + 2} ${ROOF_Y - 52} h76`, darker(roofColor, 0.28), 5) +
  path(
    `M${x - 6} ${ROOF_Y - 94} L${x + 40} ${ROOF_Y - 124} L${x + 86} ${ROOF_Y - 94}z`,
    lighter(roofColor, 0.3),
  ) +
  path(`M${x + 40} ${ROOF_Y - 124} L${x + 86} ${ROOF_Y - 94} h-30z`, roofColor);

const airConditioner = (x: number): string =>
  box(x, ROOF_Y - 52, 92, 52, 7, verticalGradient(lighter(roofColor, 0.42), lighter(roofColor, 0.14))) +
  disc(x + 32, ROOF_Y - 26, 19, darker(roofColor, 0.35)) +
  line(`M${x + 18} ${ROOF_Y - 32} l28 12 M${x + 26} ${ROOF_Y - 12} l12 -28`, lighter(roofColor, 0.3), 5) +
  line(
    `M${x + 62} ${ROOF_Y - 36} h18 M${x + 62} ${ROOF_Y - 26} h18 M${x + 62} ${ROOF_Y - 16} h18`,
    darker(roofColor, 0.2),
    4,
  );

const LAMP_COLORS: readonly Color[] = ['#ffd84f', '#ff6f9f', '#6fe0ff'];
/** Coloured lamps on a cable between two poles. */
const lampString = (x: number, width: number): string =>
  line(`M${x} ${ROOF_Y} v-84 M${x + width} ${ROOF_Y} v-84`, darker(roofColor, 0.4), 6) +
  line(`M${x} ${ROOF_Y - 82} q${width / 2} 56 ${width} 0`, darker(roofColor, 0.5), 3) +
  times(6, (i) => {
    const positionShare = (i + 0.5) / 6;
    // The cable is a quadratic curve whose control point is 56 lower, so it sags by 112 * t * (1 -
    // t), at most 28 in the middle. The lamps use the same formula, but start 6 below the cable's
    // ends and so hang just under it.
    const [cx, cy] = [x + width * positionShare, ROOF_Y - 76 + 112 * positionShare * (1 - positionShare)];
    const color = LAMP_COLORS[i % LAMP_COLORS.length]!;
    return disc(cx, cy, 15, faded(color, 0.25)) + disc(cx, cy, 7, color);
  });

/** The nearest roofs, with white lines that show the speed. */
export const nearestRoofsStrip = stripPiece(
  'cityMap',
  60,
  (random, variant) => {
    // A line starts at 560 at the latest and is at most 220 long, so it ends by 780 and is never
    // cut at the edge of the piece.
    const speedLines = times(7, () => {
      const [x, y] = [random.between(20, 560), random.between(80, 500)];
      return line(`M${x} ${y} h${random.between(90, 220)}`, '#ffffff', random.between(2.5, 5), 0.3);
    });
    // The tiles alternate between two rows. The first spans -37 to 37 and the last 763 to 837 in
    // the same row, so their halves join across the edge of two pieces.
    const roofs =
      box(
        0,
        ROOF_Y,
        PIECE_WIDTH,
        PIECE_HEIGHT - ROOF_Y,
        0,
        verticalGradient(roofColor, darker(roofColor, 0.3)),
      ) +
      times(21, (i) => box(i * 40 - 37, ROOF_Y + 42 - (i % 2) * 24, 74, 20, 4, lighter(roofColor, 0.07))) +
      box(0, ROOF_Y, PIECE_WIDTH, 14, 0, lighter(roofColor, 0.34)) +
      box(0, ROOF_Y + 14, PIECE_WIDTH, 5, 0, darker(roofColor, 0.3));
    // Both arrangements keep a gap for the neon sign. In variant 0 it lies between 282 and 540,
    // and the sign takes 330 to 454.
    const roofObjects = variant
      ? lampString(290, 200) + waterTank(560) + airConditioner(670)
      : waterTank(70) + airConditioner(190) + lampString(540, 190);
    return speedLines + roofObjects + roofs;
  },
  {
    inFront: [
      neonSign('0', 'no', 392, '拉面', '#39d0ff'),
      neonSign('0', 'yes', PIECE_WIDTH - 392, '茶楼', '#5fe08a'),
      neonSign('1', 'no', 172, '夜市', '#ff4f8b'),
      neonSign('1', 'yes', PIECE_WIDTH - 172, '书店', '#ffb03f'),
    ],
  },
);
