import type { Art, Color } from '#kit';
import {
  artAt,
  clipped,
  coral,
  darker,
  disc,
  down,
  edge,
  faded,
  lighter,
  line,
  moved,
  outlined,
  oval,
  path,
  seaweed,
  smooth,
  starPath,
  tinted,
} from '#kit';

const sinking = (color: Color) => down(color, color, color, faded(color, 0));

export type Corner = readonly [x: number, y: number];

interface Form {
  readonly width: number;
  readonly height: number;
  /** Clockwise, beginning with those along its top from left to right. */
  readonly corners: readonly Corner[];
  /** How many of them lie along the top, where things grow. */
  readonly top: number;
  /** The sides away from the light, each in front of the last, and the edges of its layers. */
  readonly dark: readonly string[];
  readonly layers: string;
  /** What stands on it, and what sits at its sides. */
  readonly plants: string;
  readonly guests: string;
}

export const STONE: Color = '#a9b4c6';
const TURF: Color = '#56c2a6';
const PINK: Color = '#ff8fa6';
const AMBER: Color = '#ffc05e';

const grown = (plant: Art, x: number, y: number, size: number, turn = 0) =>
  moved(x, y, plant.svg, turn, size);

/** Three tubes grown together, open above. */
const sponge = (x: number, y: number, color: Color) =>
  [
    [-15, 30, 9],
    [15, 38, 9],
    [0, 54, 11],
  ]
    .map(
      ([dx = 0, height = 0, r = 0]) =>
        path(
          `M${x + dx - r * 0.7} ${y + 6} L${x + dx - r} ${y - height} H${x + dx + r} L${x + dx + r * 0.7} ${y + 6}z`,
          color,
          outlined,
        ) + oval(x + dx, y - height, r, 4.5, darker(color, 0.45), edge(3)),
    )
    .join('');

const anemone = (x: number, y: number, color: Color) =>
  line(
    `M${x - 14} ${y - 14} Q${x - 12} ${y} ${x} ${y} T${x + 14} ${y - 14} M${x - 5} ${y - 20} L${x} ${y} L${x + 6} ${y - 20}`,
    darker(color, 0.62),
    12,
  ) +
  line(
    `M${x - 14} ${y - 14} Q${x - 12} ${y} ${x} ${y} T${x + 14} ${y - 14} M${x - 5} ${y - 20} L${x} ${y} L${x + 6} ${y - 20}`,
    color,
    5.5,
  );

const starfish = (x: number, y: number, color: Color) =>
  path(starPath(x, y, 17, 0.46), color, edge(3)) + disc(x, y, 3, lighter(color, 0.5));

const barnacles = (x: number, y: number) =>
  [
    [0, 0, 8],
    [14, 5, 6],
    [3, 13, 5],
  ]
    .map(
      ([dx = 0, dy = 0, r = 0]) =>
        disc(x + dx, y + dy, r, '#eef0ea', edge(2.5)) + disc(x + dx, y + dy, r * 0.35, '#5c6478'),
    )
    .join('');

/** A few that lie about in every depth, some of them mirrored. */
export const forms = {
  /** A shelf that juts out over its own foot. */
  ledge: {
    width: 360,
    height: 150,
    corners: [
      [6, 56],
      [28, 28],
      [96, 18],
      [156, 26],
      [236, 10],
      [322, 24],
      [354, 54],
      [334, 88],
      [268, 100],
      [240, 134],
      [150, 146],
      [108, 114],
      [38, 100],
    ],
    top: 7,
    dark: [
      'M0 78 L60 88 L130 80 L214 92 L290 78 L360 62 V160 H0z',
      'M96 112 L160 118 L222 106 L276 98 L250 160 H100z',
    ],
    layers: 'M40 66 h46 M118 62 h22 M196 68 h60 M284 60 h26 M150 130 h44',
    plants:
      grown(coral(PINK), 92, 30, 0.8) + grown(seaweed('#5fc98a', 1), 262, 26, 0.62) + sponge(198, 24, AMBER),
    guests: starfish(302, 66, '#ff9b6a') + barnacles(54, 76),
  },
  /** Two stumps grown together, one higher. */
  pillar: {
    width: 180,
    height: 330,
    corners: [
      [22, 118],
      [38, 60],
      [58, 14],
      [104, 8],
      [122, 52],
      [124, 112],
      [152, 122],
      [170, 160],
      [160, 226],
      [174, 280],
      [150, 322],
      [40, 324],
      [8, 282],
      [20, 214],
      [8, 168],
    ],
    top: 8,
    dark: [
      'M104 0 L92 66 L104 132 L88 190 L112 250 L96 330 H190 V0z',
      'M0 214 L40 226 L88 212 L130 228 L180 216 V240 L130 250 L86 234 L40 246 L0 236z',
      'M150 120 L136 180 L150 240 L138 330 H190 V120z',
    ],
    layers: 'M50 96 h30 M34 160 h34 M52 184 h18 M40 272 h36 M62 296 h20 M118 272 h18',
    plants: grown(coral(AMBER), 78, 20, 0.62) + grown(seaweed('#7ad0b0', 4), 146, 130, 0.56),
    guests: starfish(50, 204, PINK) + barnacles(112, 172),
  },
  /** A block with a step at its side. */
  boulder: {
    width: 230,
    height: 190,
    corners: [
      [8, 108],
      [22, 76],
      [66, 66],
      [82, 22],
      [132, 8],
      [186, 22],
      [206, 66],
      [222, 112],
      [204, 158],
      [140, 182],
      [52, 176],
      [18, 148],
    ],
    top: 7,
    dark: [
      'M0 124 L50 132 L104 120 L150 132 L230 112 V200 H0z',
      'M170 16 L158 70 L176 120 L160 190 H240 V20z',
    ],
    layers: 'M96 66 h38 M42 106 h26 M112 94 h20 M60 154 h40 M122 160 h18',
    plants: grown(coral(PINK), 134, 18, 0.7, 6) + grown(seaweed('#5fc98a', 2), 40, 84, 0.5),
    guests: anemone(196, 78, '#ffd9a0') + barnacles(76, 112),
  },
} satisfies Record<string, Form>;

export type FormName = keyof typeof forms;

/** So high above a rock reaches what grows on it. */
const GROWTH = 66;

/** Water has worn the corners: so far from each the outline begins to bend. */
const WORN_PX = 9;

function wayAround(corners: readonly Corner[]): string {
  const bends = corners.map((corner, i) => {
    const [before, after] = [corners.at(i - 1), corners[(i + 1) % corners.length]].map((other = corner) => {
      const [dx, dy] = [other[0] - corner[0], other[1] - corner[1]];
      const part = WORN_PX / Math.hypot(dx, dy);
      return `${corner[0] + dx * part} ${corner[1] + dy * part}`;
    });
    return `${before} Q${corner.join(' ')} ${after}`;
  });
  return `M${bends.join('L')}z`;
}

/** What covers the top of a rock, with tongues that hang down: `deep` px. */
function turf(top: readonly Corner[], deep: number): string {
  const hem = top.slice(1).flatMap(([x, y], i) => {
    const [fromX, fromY] = top[i]!;
    const count = Math.max(1, Math.round(Math.hypot(x - fromX, y - fromY) / 17));
    return Array.from({ length: count }, (_, step): Corner => {
      const part = (step + 0.5) / count;
      const hang = (i + step) % 2 ? 0.62 : 1;
      return [fromX + (x - fromX) * part, fromY + (y - fromY) * part + deep * hang];
    });
  });
  const [first, last] = [top[0]!, top.at(-1)!];
  return `${smooth([first, ...hem, last])}${[...top]
    .reverse()
    .map((corner) => `L${corner.join(' ')}`)
    .join('')}z`;
}

function draw(name: string, { width, height, corners, top, dark, layers, plants, guests }: Form): Art {
  const way = wayAround(corners);
  const covered = corners.slice(0, top);
  return artAt(
    0,
    -GROWTH,
    width,
    height + GROWTH,
    plants +
      path(way, down(lighter(STONE, 0.12), STONE)) +
      clipped(
        `rock-${name}`,
        path(way, 'none'),
        dark.map((side) => path(side, darker(STONE, 0.2), ' opacity=".72"')).join('') +
          line(layers, darker(STONE, 0.36), 4) +
          path(turf(covered, 33), darker(TURF, 0.42)) +
          path(turf(covered, 27), TURF) +
          path(turf(covered, 13), lighter(TURF, 0.36)),
      ) +
      path(way, 'none', outlined) +
      guests,
  );
}

export const outcrops: Readonly<Record<FormName, Art>> = {
  ledge: draw('ledge', forms.ledge),
  pillar: draw('pillar', forms.pillar),
  boulder: draw('boulder', forms.boulder),
};

/** What a rock is the peak of: as light as the water lets it be, and lost in the depth. Small, to be stretched. */
export const mountain = artAt(
  -104,
  -46,
  208,
  306,
  moved(-58, 62, tinted('#f2f7fa', coral()).svg, -8, 0.5) +
    moved(70, 98, tinted('#dfe8ef', seaweed('#ffffff', 3)).svg, 0, 0.42) +
    path(
      'M-42 12 L-30 2 L-8 5 L12 -2 L32 3 L44 14 L48 36 L64 46 L60 76 L78 98 L76 136 L96 170 L104 260 H-104 L-92 186 L-74 160 L-78 112 L-54 92 L-70 62 L-48 54 L-50 30z',
      sinking('#ffffff'),
    ) +
    path(
      'M12 -2 L32 3 L44 14 L48 36 L64 46 L60 76 L78 98 L76 136 L96 170 L104 260 H30 L44 190 L20 140 L34 84 L10 40z',
      sinking('#cddae6'),
    ) +
    path(
      'M-70 62 L-48 54 L-14 60 L-30 74 L-54 92z M-78 112 L-54 92 L-16 104 L-34 122z M-92 186 L-74 160 L-30 168 L-46 188z',
      sinking('#e4edf4'),
    ) +
    line('M-26 20 h14 M-34 40 h10 M2 66 h12 M-6 128 h16 M54 118 h9 M24 24 h9', '#bccbd9', 2.5),
);
