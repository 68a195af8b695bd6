import type { Art, Color, PartSource } from '#kit';
import {
  art,
  clipped,
  darker,
  disc,
  down,
  faded,
  group,
  lighter,
  outlined,
  path,
  picture,
  shape,
} from '#kit';
import { HOOK_POINT, SCENE_WIDTH, SEA_FLOOR } from './places.ts';

type Corner = readonly [x: number, y: number];

interface Form {
  readonly width: number;
  readonly height: number;
  readonly corners: readonly Corner[];
  /** The sides towards the light and away from it. */
  readonly lit: string;
  readonly dark: string;
}

/** A few rocks that lie about in every depth, some of them mirrored. */
const forms = {
  ledge: {
    width: 360,
    height: 150,
    corners: [
      [8, 64],
      [70, 14],
      [210, 8],
      [318, 34],
      [352, 82],
      [270, 126],
      [130, 142],
      [40, 112],
    ],
    lit: 'M8 64 L70 14 L210 8 L318 34 L236 54 L104 48z',
    dark: 'M8 64 L84 88 L196 84 L262 96 L352 82 L270 126 L130 142 L40 112z',
  },
  pillar: {
    width: 180,
    height: 330,
    corners: [
      [52, 12],
      [112, 8],
      [138, 70],
      [130, 170],
      [172, 290],
      [140, 322],
      [30, 318],
      [8, 270],
      [42, 150],
    ],
    lit: 'M52 12 L112 8 L98 62 L74 96 L62 170 L42 150z',
    dark: 'M112 8 L138 70 L130 170 L172 290 L140 322 L92 320 L112 250 L94 160 L98 62z',
  },
  boulder: {
    width: 230,
    height: 190,
    corners: [
      [10, 122],
      [30, 56],
      [98, 10],
      [172, 22],
      [218, 84],
      [210, 150],
      [138, 182],
      [46, 172],
    ],
    lit: 'M30 56 L98 10 L172 22 Q150 62 108 66 T30 56z',
    dark: 'M172 22 L218 84 L210 150 L138 182 L46 172 Q128 166 146 118 T172 22z',
  },
} satisfies Record<string, Form>;

type FormName = keyof typeof forms;

/** Water has worn the corners: so far from each the outline begins to bend. */
const WORN_PX = 26;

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

function rockPicture({ width, height, corners, lit, dark }: Form, color: Color): Art {
  const way = wayAround(corners);
  const shell = (x: number, y: number, size: number) =>
    disc(width * x, height * y, size, lighter(color, 0.5)) +
    disc(width * x, height * y, size * 0.35, darker(color, 0.4));
  return art(
    width,
    height,
    path(way, down(color, darker(color, 0.12))) +
      clipped(
        `rock-${width}`,
        path(way, 'none'),
        path(dark, darker(color, 0.24)) + path(lit, lighter(color, 0.3)),
      ) +
      shell(0.28, 0.6, 8) +
      shell(0.35, 0.67, 6) +
      shell(0.27, 0.71, 5) +
      path(way, 'none', outlined),
  );
}

export const STONE: Color = '#a9b4c6';
const ofEach = <T>(make: (form: Form) => T): Record<FormName, T> => ({
  ledge: make(forms.ledge),
  pillar: make(forms.pillar),
  boulder: make(forms.boulder),
});

const pictures = ofEach((form) => rockPicture(form, STONE));

/** Beneath a rock, and lost in the depth: what it stands on. Small, to be stretched. */
const foot = art(
  120,
  160,
  path(
    'M22 0 H98 L94 48 L108 96 L120 160 H0 L16 88 L26 40z',
    down(STONE, faded(STONE, 0.5), faded(STONE, 0)),
  ) +
    path(
      'M62 0 H98 L94 48 L108 96 L120 160 H66 L74 88z',
      down(darker(STONE, 0.3), faded(darker(STONE, 0.3), 0.5), faded(darker(STONE, 0.3), 0)),
    ),
);

interface Place {
  readonly form: FormName;
  readonly x: number;
  readonly y: number;
  readonly scale?: number;
  readonly mirrored?: boolean;
}

/** Wide open water at first, then closer and closer. Those at the sides grow out of the cliffs. */
const places: readonly Place[] = [
  { form: 'ledge', x: -30, y: 1180 },
  { form: 'ledge', x: 1870, y: 1420, mirrored: true },
  { form: 'boulder', x: 760, y: 1750 },
  { form: 'pillar', x: 1500, y: 2080 },
  { form: 'ledge', x: -40, y: 2330 },
  { form: 'boulder', x: 1300, y: 2680, mirrored: true },
  { form: 'ledge', x: 1880, y: 2900, mirrored: true },
  { form: 'pillar', x: 520, y: 3120 },
  { form: 'ledge', x: 1260, y: 3520 },
  { form: 'boulder', x: -20, y: 3760 },
  { form: 'pillar', x: 1980, y: 3900, mirrored: true },
  { form: 'boulder', x: 820, y: 4180 },
  { form: 'ledge', x: 1380, y: 4520, mirrored: true },
  { form: 'ledge', x: -30, y: 4720 },
  { form: 'pillar', x: 960, y: 4980, mirrored: true },
  { form: 'boulder', x: 1980, y: 5200 },
  { form: 'ledge', x: 420, y: 5520 },
  { form: 'pillar', x: 1330, y: 5640 },
  { form: 'boulder', x: -30, y: 5980, mirrored: true },
  { form: 'ledge', x: 1870, y: 6060, mirrored: true },
  { form: 'boulder', x: 880, y: 6260 },
  { form: 'pillar', x: 440, y: 6560 },
  { form: 'ledge', x: 1240, y: 6720 },
  { form: 'boulder', x: 1980, y: 7040 },
  { form: 'pillar', x: 900, y: 7180, mirrored: true },
  { form: 'ledge', x: -30, y: 7420 },
  { form: 'ledge', x: 1460, y: 7600, mirrored: true },
  { form: 'boulder', x: 600, y: 7860 },
  { form: 'pillar', x: 1180, y: 8120 },
  { form: 'boulder', x: 1990, y: 8340, mirrored: true },
  { form: 'ledge', x: 160, y: 8460 },
];

const cornersAt = ({ form, x, y, scale = 1, mirrored }: Place): Corner[] =>
  forms[form].corners.map(
    ([dx, dy]): Corner => [x + (mirrored ? forms[form].width - dx : dx) * scale, y + dy * scale],
  );

const around = (left: number, top: number, right: number, bottom: number): Corner[] => [
  [left, top],
  [right, top],
  [right, bottom],
  [left, bottom],
];

const FAR = 3000;
/** The hook never leaves the water. */
const AIR = HOOK_POINT.y - 6;
export const CLIFF_WIDTH = 64;

/** The air, the cliffs at both sides and the ground: nothing leaves the sea. */
const walls: readonly Corner[][] = [
  around(-FAR, -FAR, SCENE_WIDTH + FAR, AIR),
  around(-FAR, AIR, CLIFF_WIDTH, SEA_FLOOR + FAR),
  around(SCENE_WIDTH - CLIFF_WIDTH, AIR, SCENE_WIDTH + FAR, SEA_FLOOR + FAR),
  around(-FAR, SEA_FLOOR, SCENE_WIDTH + FAR, SEA_FLOOR + FAR),
];

/** What code sees of them: for each rock a group with its number, and its corners. */
export const rockMarks: PartSource[] = [...places.map(cornersAt), ...walls].flatMap((corners, rock) => [
  ...corners.map(([x, y]) => shape('none', { x, y, group: `${rock}` })),
  group(`${rock}`),
]);

/** Reaches the cliff at its side, and needs no foot. */
const isAtCliff = ({ form, x }: Place): boolean =>
  x < CLIFF_WIDTH || x + forms[form].width > SCENE_WIDTH - CLIFF_WIDTH;

/** What the player sees of them. */
export const rockPictures = (shade: (y: number) => Partial<PartSource>): PartSource[] => [
  ...places
    .filter((place) => !isAtCliff(place))
    .map(({ form, x, y }) => {
      const { width, height } = forms[form];
      return picture(foot, {
        x: x + width * 0.1,
        y: y + height * 0.7,
        width: width * 0.8,
        height: 420,
        fit: 'stretch',
        alpha: 0.6,
        ...shade(y + height),
      });
    }),
  ...places.map(({ form, x, y, scale = 1, mirrored }) => {
    const { width, height } = forms[form];
    return picture(pictures[form], {
      x: mirrored ? x + width * scale : x,
      y,
      scaleX: mirrored ? -scale : scale,
      scaleY: scale,
      width,
      height,
      ...shade(y),
    });
  }),
];
