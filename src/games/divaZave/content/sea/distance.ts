import type { Art, PartSource } from '#kit';
import {
  art,
  component,
  down,
  faded,
  line,
  moved,
  path,
  picture,
  seaweed,
  shape,
  soft,
  times,
  tinted,
} from '#kit';
import { SEA_GOES_ALONG } from '../../data/constants.ts';
import { SCENE_HEIGHT, SCENE_WIDTH, SEA_FLOOR } from './places.ts';
import { seaPages } from './seas.ts';
import { inSunlight, throughWater } from './waterColors.ts';

// What lies far behind in the water. It goes along with the camera, and so passes more slowly than the rocks in front.

const SCREEN_HEIGHT = 720;
const [WIDTH, HEIGHT] = [320, 300];

const fading = down('#ffffff', '#ffffff', faded('#ffffff', 0.7), faded('#ffffff', 0));
const inShade = down('#cfdbe8', '#cfdbe8', faded('#cfdbe8', 0.5), faded('#cfdbe8', 0));
const grown = (plant: Art, x: number, y: number, size: number) =>
  moved(x, y, tinted('#ffffff', plant).svg, 0, size);

const branches = (x: number, y: number, size: number) =>
  moved(
    x,
    y,
    line(
      'M0 6 V-70 M0 -14 Q-24 -18 -26 -44 M0 -26 Q20 -30 24 -58 M-24 -34 Q-38 -40 -40 -54 M22 -40 Q36 -42 40 -58',
      '#ffffff',
      15,
    ),
    0,
    size,
  );

/** Forms of white light, half as large as they are shown: their feet are lost in the depth. */
const forms: readonly Art[] = [
  // A broad reef with terraces.
  art(
    WIDTH,
    HEIGHT,
    branches(92, 102, 0.8) +
      grown(seaweed('#ffffff', 4), 206, 76, 0.62) +
      branches(268, 146, 0.5) +
      path(
        'M4 300 L16 216 L42 196 L54 122 L84 98 L140 104 L164 74 L226 70 L248 138 L292 146 L300 220 L316 300z',
        fading,
      ) +
      path('M226 70 L248 138 L292 146 L300 220 L316 300 H214 L224 210 L196 150z', inShade),
  ),
  // Two needles and the arch between them.
  art(
    WIDTH,
    HEIGHT,
    grown(seaweed('#ffffff', 1), 92, 44, 0.4) +
      path(
        'M30 300 L52 190 L60 76 L84 38 L112 48 L126 112 Q176 92 210 128 L222 84 L246 72 L268 116 L276 208 L300 300 H214 L212 214 Q204 158 164 156 Q128 160 130 220 L136 300z',
        fading,
      ) +
      path(
        'M112 48 L126 112 L118 190 L136 300 H100 L96 170z M246 72 L268 116 L276 208 L300 300 H262 L246 190z',
        inShade,
      ),
  ),
  // A stand of kelp.
  art(
    WIDTH,
    HEIGHT,
    times(7, (i) => {
      const [x, top, bend] = [44 + i * 38, 20 + ((i * 53) % 90), i % 2 ? 13 : -13];
      const step = (228 - top) / 4;
      const leaf = (n: number) =>
        `M${x} ${top + n * step * 0.8 + 16} q${n % 2 ? 16 : -16} -4 ${n % 2 ? 20 : -20} -22`;
      return (
        line(`M${x} 228 q${bend} ${-step / 2} 0 ${-step} t0 ${-step} t0 ${-step} t0 ${-step}`, '#ffffff', 7) +
        line([0, 1, 2, 3].map(leaf).join(''), '#ffffff', 7)
      );
    }) + path('M0 300 Q16 214 90 216 Q160 196 230 214 Q306 212 320 300z', fading),
  ),
];

interface Row {
  readonly along: number;
  /** From one form down to the next, px. */
  readonly apart: number;
  readonly size: number;
  /** How much lighter than the water. */
  readonly light: number;
}

/** Forms all the way down, each in the colour of the water where it is seen. */
function reefs({ along, apart, size, light }: Row): PartSource[] {
  const pace = 1 - along;
  const end = SCREEN_HEIGHT + (SEA_FLOOR - SCREEN_HEIGHT) * pace;
  // Nothing of them is seen from the boat.
  const count = Math.floor((end - SCREEN_HEIGHT) / apart);
  const across = SCENE_WIDTH * (1 - along / 3) - WIDTH * size;
  return Array.from({ length: count }, (_, i) => {
    const y = SCREEN_HEIGHT + 40 + i * apart;
    const x = ((0.12 + i * 0.618) % 1) * across;
    const isMirrored = i % 4 > 1;
    return picture(forms[i % forms.length]!, {
      x: Math.round(isMirrored ? x + WIDTH * size : x),
      y,
      scaleX: isMirrored ? -size : size,
      scaleY: size,
      ...throughWater(SCREEN_HEIGHT / 2 + (y - SCREEN_HEIGHT / 3) / pace, light),
    });
  });
}

const SHOAL = { width: 300, height: 130 } as const;
const shoal = art(
  SHOAL.width,
  SHOAL.height,
  times(13, (i) => {
    const [x, y] = [24 + ((i * 89) % 250), 14 + ((i * 47) % 104)];
    return path(`M${x + 18} ${y} q-12 -11 -27 -2 l-10 -7 l3 9 l-3 9 l10 -7 q15 9 27 -2z`, '#ffffff');
  }),
);

/** Where shoals cross the far water, px down, and how long one takes, s. */
const shoals = [
  [800, 0.3, 70],
  [1160, 0.7, 90],
  [1700, 0.2, 80],
  [2300, 0.6, 100],
  [3000, 0.4, 90],
] as const;

const SHAFT = { width: 240, height: 300 } as const;
/** Three slanting shafts of light, a sixth as large as they are shown. */
const shafts = art(
  SHAFT.width,
  SHAFT.height,
  `<g filter="${soft(3)}">${[
    [120, 26],
    [164, 14],
    [196, 30],
  ]
    .map(([x, width]) =>
      path(
        `M${x} 8 h${width} L${x! + width! * 1.2 - 100} 292 h${-width! * 1.9}z`,
        down(faded('#ffffff', 0), faded('#ffffff', 0.3), faded('#ffffff', 0.16), faded('#ffffff', 0)),
      ),
    )
    .join('')}</g>`,
);

const layer = { hollow: true, controllers: { sea: seaPages } };

export const farWater = component('FarWater', SCENE_WIDTH, SCENE_HEIGHT, {
  ...layer,
  parts: [
    ...reefs({ along: SEA_GOES_ALONG.far, apart: 210, size: 2, light: 0.13 }),
    ...shoals.map(([y], i) => picture(shoal, { name: `shoal${i}`, x: -SHOAL.width, y, alpha: 0.22 })),
    ...[0, 1000].map((x) => picture(shafts, { x, y: 560, scaleX: 5, scaleY: 6, alpha: 0.8, ...inSunlight })),
  ],
  transitions: Object.fromEntries(
    shoals.map(([, from, seconds], i) => {
      const [part, start, ms] = [`shoal${i}`, from * SCENE_WIDTH, seconds * 1000];
      return [
        `swim${i}`,
        {
          auto: -1,
          steps: [
            {
              part,
              from: { x: start },
              to: { x: SCENE_WIDTH },
              ms: ms * (1 - from),
              ease: 'linear' as const,
            },
            {
              part,
              at: ms * (1 - from),
              from: { x: -SHOAL.width },
              to: { x: start },
              ms: ms * from,
              ease: 'linear' as const,
            },
          ],
        },
      ];
    }),
  ),
});

export const nearWater = component('NearWater', SCENE_WIDTH, SCENE_HEIGHT, {
  ...layer,
  parts: reefs({ along: SEA_GOES_ALONG.near, apart: 560, size: 2.8, light: 0.24 }),
});

const BANDS = 36;
const DARKEST = 0.5;
/** Over all that: however deep the hook is, it is darker beneath it. In bands that nobody sees: a picture has streaks. */
export const deeper = component('Deeper', SCENE_WIDTH, SCREEN_HEIGHT, {
  hollow: true,
  parts: Array.from({ length: BANDS }, (_, i) =>
    shape('rect', {
      y: (i * SCREEN_HEIGHT) / BANDS,
      width: SCENE_WIDTH,
      height: SCREEN_HEIGHT / BANDS,
      color: '#04122c',
      alpha: (DARKEST * (i + 1)) / BANDS,
    }),
  ),
});
