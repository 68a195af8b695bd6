/*
 * Draws small and large things for the floor and spreads them over a map. `litter` looks up the
 * pictures of a map by its name, divides the width into equal slots and puts one picture near the
 * middle of each, shifted at random. Large and small things are spread separately, but take their
 * random numbers from one shared `Chance`, so the order of the draws affects the layout.
 */
import type { Art, Color, PartSource } from '#kit';
import {
  artAt,
  box,
  Chance,
  darker,
  disc,
  lighter,
  line,
  oval,
  path,
  picture,
  times,
  withOpacity,
} from '#kit';

// Decorations on the floor. Their outlines are paler than those of furniture, so that they don't look usable.

const thinOutline = (color: Color) =>
  ` stroke="${darker(color, 0.45)}" stroke-width="2.5" stroke-linejoin="round"`;
/**
 * Draws the same outline twice, first as a shadow shifted by (3, 5), then in colour with the
 * details on top. Shape and shadow have to fit into the box from (-50, -28) to (50, 30).
 */
const flatItem = (d: string, color: Color, details = ''): Art =>
  artAt(
    -50,
    -28,
    100,
    58,
    path(d, '#0c1424', ' opacity=".3" transform="translate(3 5)"') +
      path(d, color, thinOutline(color)) +
      details,
  );

const PAPER_COLOR = '#dfe3e6';
const textLines = (d: string) => line(d, '#8a93a8', 2.5);
/**
 * `litterByMap` picks single sheets by index, so reordering them changes the infirmary and the
 * storeroom.
 */
const paperSheets = [
  flatItem(
    'M-34 -8 L10 -18 L34 8 L-12 18z',
    PAPER_COLOR,
    textLines('M-18 -4 L6 -10 M-10 3 L14 -3 M-4 10 L12 6'),
  ),
  flatItem('M-36 4 L2 -16 L36 -6 L0 16z', PAPER_COLOR, textLines('M-18 3 L4 -9 M-6 7 L16 -5')),
  // A slightly crumpled sheet
  flatItem(
    'M-30 -10 L6 -16 L20 -4 L34 2 L-4 18 L-14 6z',
    PAPER_COLOR,
    textLines('M-14 -6 L8 -10 M-4 4 L16 0'),
  ),
];
const paperPlane = flatItem(
  'M-36 10 L38 -12 L-14 -18 L-10 -4z',
  PAPER_COLOR,
  line('M-10 -4 L38 -12 L-20 6', '#8a93a8', 2.5),
);
/**
 * The pale tip repeats three corners of the body's outline, so it covers its end exactly.
 */
const pencil = flatItem(
  'M-34 8 L22 -12 L34 -12 L26 -4 L-30 16z',
  '#d8a840',
  path('M22 -12 L34 -12 L26 -4z', '#f0dcb8'),
);
/**
 * Two rows of three. Each column is 3 higher than the one before, to follow the slanted sheet, and
 * the second row is 8 lower. Pill 4 is at x = 0, y = -1 - 3 + 8 = 4.
 */
const pills = flatItem(
  'M-30 -4 L18 -14 L30 4 L-18 14z',
  '#b9c8d4',
  times(6, (i) =>
    oval(-14 + (i % 3) * 14, -1 - (i % 3) * 3 + (i > 2 ? 8 : 0), 5, 3.4, i % 2 ? '#e0605a' : '#f4f6f2'),
  ),
);
const bandage = flatItem(
  'M-40 12 Q-10 14 4 2 Q14 -8 30 -4 L34 8 Q20 6 12 14 Q-4 26 -38 22z',
  '#e8e4d8',
  oval(30, 0, 11, 9, '#d0cabc', thinOutline('#d0cabc')),
);
const rag = flatItem(
  'M-36 2 Q-20 -18 2 -12 Q24 -20 36 -2 Q30 14 8 12 Q-18 20 -36 2z',
  '#7f9ab8',
  line('M-18 0 q10 -8 20 -2 M6 4 q8 -6 16 -2', '#5f7a98', 3),
);
const toiletPaper = flatItem(
  'M-44 6 L4 -8 L12 8 L-34 22z',
  '#e8ecec',
  oval(10, 0, 13, 12, '#f4f6f6', thinOutline('#e8ecec')) + oval(10, 0, 4, 4, '#a89a80'),
);
/**
 * Each marble needs its own shadow, so `flatItem` doesn't fit here. `as const` keeps the numbers
 * and the colour apart in the types; otherwise `x + 2` wouldn't compile.
 */
const marbles = artAt(
  -50,
  -28,
  100,
  58,
  (
    [
      [-26, 4, '#d8604a'],
      [-4, -8, '#5f9ad0'],
      [16, 8, '#e0b040'],
      [34, -4, '#6fb07a'],
    ] as const
  )
    .map(
      ([x, y, color]) =>
        oval(x + 2, y + 7, 9, 3, '#0c1424', ' opacity=".3"') +
        disc(x, y, 8, color, thinOutline(color)) +
        disc(x - 3, y - 3, 2.4, '#ffffff'),
    )
    .join(''),
);

/** A puddle with reflected light. */
const puddle: Art = artAt(
  -130,
  -34,
  260,
  68,
  withOpacity(
    0.55,
    path(
      'M-122 4 Q-110 -22 -50 -20 Q-10 -34 44 -22 Q118 -22 122 2 Q116 24 50 22 Q4 34 -44 22 Q-116 26 -122 4z',
      '#7fa8d0',
    ),
  ) +
    withOpacity(0.5, oval(-34, -4, 52, 9, '#cfe4ff') + oval(54, 6, 26, 5, '#cfe4ff')) +
    line('M-96 2 q14 -12 40 -13', '#ffffff', 4, 0.6),
);
/** A hopscotch court drawn with chalk. */
const hopscotch: Art = artAt(
  -200,
  -50,
  400,
  100,
  withOpacity(
    0.5,
    times(6, (i) => {
      // Columns are 58 apart, as wide as a field, so neighbours share an edge. Odd columns have
      // two fields, one above the other.
      const [x, isPair] = [-180 + i * 58, i % 2 === 1];
      // The sides move left by half of the height they go down. Since the start also depends on
      // `y`, the two fields of a pair form one straight slanted edge.
      const field = (y: number, h: number) => `M${x - y * 0.5} ${y} h58 l${-h * 0.5} ${h} h-58z`;
      return line(isPair ? field(-32, 32) + field(0, 32) : field(-16, 32), '#f0f4f4', 4);
    }),
  ),
);
/** A game of tic-tac-toe drawn with chalk. */
const ticTacToe: Art = artAt(
  -90,
  -40,
  180,
  80,
  withOpacity(
    0.5,
    line('M-22 -34 L-50 34 M38 -34 L10 34 M-76 -12 H80 M-84 12 H72', '#f0f4f4', 4) +
      line('M-12 -6 l18 12 M12 -6 l-24 12 M42 18 l18 12 M66 18 l-24 12', '#ffd98a', 4) +
      [
        [-58, -23],
        [54, -23],
        [-66, 24],
      ]
        .map(([x, y]) => oval(x!, y!, 13, 7, 'none', ' stroke="#f0f4f4" stroke-width="4"'))
        .join(''),
  ),
);
/**
 * The darker shape sticks out on all sides and looks like the mat's rim. Details lie on the upper
 * surface.
 */
const floorMat = (color: Color, details: string): Art =>
  artAt(
    -170,
    -46,
    340,
    92,
    path('M-130 -34 H160 L126 36 H-164z', darker(color, 0.3)) +
      path('M-122 -28 H148 L120 30 H-152z', color, ` stroke="${lighter(color, 0.25)}" stroke-width="4"`) +
      details,
  );
const firstAidMat = floorMat(
  '#6f8fa8',
  path('M-14 -20 h26 l-4 12 h32 l-6 14 h-32 l-4 14 h-26 l4 -14 h-32 l6 -14 h32z', '#dfe8ee'),
);
/** A flattened cardboard box. */
const carton = floorMat(
  '#8a6a4c',
  line('M-2 -28 L-18 30 M-96 -8 h40 M-102 4 h30', '#6a4e38', 4) + box(-12, -10, 18, 20, 2, '#a88a62'),
);
/**
 * The bars lean 8 over a height of 24, the same slope as the frame's sides, 12 over 36.
 */
const grate: Art = artAt(
  -70,
  -24,
  140,
  48,
  path('M-50 -18 H62 L50 18 H-62z', '#2f3d4e', ' stroke="#7f93a6" stroke-width="5" stroke-linejoin="round"') +
    times(5, (i) => line(`M${-34 + i * 19} -12 l-8 24`, '#7f93a6', 4)),
);

/**
 * Neither list may be empty: `i % 0` is NaN, and the lookup in `scatter` would give undefined.
 */
interface LitterPictures {
  readonly small: readonly Art[];
  /** Placed at larger distances than the small ones. */
  readonly large: readonly Art[];
}
/**
 * `satisfies` checks the entries but keeps their keys, so `litter` accepts just these map names.
 */
const litterByMap = {
  hallway: { small: [...paperSheets, paperPlane], large: [puddle, hopscotch] },
  toilets: { small: [toiletPaper, rag], large: [puddle, grate] },
  classroom: { small: [...paperSheets, pencil, paperPlane], large: [puddle, ticTacToe] },
  infirmary: { small: [pills, bandage, paperSheets[1]!], large: [puddle, firstAidMat] },
  storeroom: { small: [marbles, rag, paperSheets[2]!], large: [puddle, carton] },
} satisfies Readonly<Record<string, LitterPictures>>;

/**
 * Distances between the middles of neighbouring slots.
 */
const [SMALL_SPACING, LARGE_SPACING] = [270, 620];

/** Scatters litter over the whole width of a map. */
export function litter(width: number, mapName: keyof typeof litterByMap): PartSource[] {
  const { small, large }: LitterPictures = litterByMap[mapName];
  const random = new Chance(width);
  // A width of 1760 gives round(1760 / 620) = 3 large pictures around x = 310, 930 and 1550.
  // Shifts of up to 70 leave at least 480 between large ones and 130 between small ones, more than
  // their widest art boxes of 400 and 100, so pictures of one size don't overlap.
  const scatter = (
    spacing: number,
    pictures: readonly Art[],
    [top, bottom]: readonly [number, number],
  ): PartSource[] =>
    Array.from({ length: Math.round(width / spacing) }, (_, i) =>
      picture(pictures[i % pictures.length]!, {
        x: (i + 0.5) * spacing + random.between(-70, 70),
        y: random.between(top, bottom),
      }),
    );
  // Large things come first in the list, so that small ones lie on top of them.
  return [...scatter(LARGE_SPACING, large, [610, 660]), ...scatter(SMALL_SPACING, small, [580, 690])];
}
