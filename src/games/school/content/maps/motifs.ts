import type { Art, Color, PartSource, PlaceSource, TransitionSource } from '#kit';
import {
  art,
  artAt,
  box,
  clear,
  component,
  darker,
  disc,
  down,
  downFrom,
  fineline,
  lighter,
  line,
  moved,
  OUTLINE,
  outlined,
  oval,
  path,
  picture,
  place,
  swing,
  times,
} from '#kit';

// What comes again in all rooms, each time drawn a little differently.

// ---- Things that are never still

/** From its own place: it floats, waves, trembles, or turns back as no clock does. */
const motions = {
  floats: swing('it', { y: -11, angle: -5 }, { y: 11, angle: 5 }, 1500),
  waves: swing('it', { angle: -13 }, { angle: 13 }, 620),
  trembles: {
    auto: -1,
    steps: [4, -4, 4, -4, 3, -3, 0]
      .map((x, i) => ({ part: 'it', at: i * 60, to: { x }, ms: 60 }))
      .concat([{ part: 'it', at: 900, to: { x: 0 }, ms: 60 }]),
  },
  turnsBack: {
    auto: -1,
    steps: [{ part: 'it', from: { angle: 0 }, to: { angle: -360 }, ms: 1500, ease: 'linear' }],
  },
  /** As an old tube does before it goes out. */
  flickers: {
    auto: -1,
    steps: [
      [0, 1],
      [2600, 0.35],
      [2680, 1],
      [2790, 0.2],
      [2900, 0.9],
      [2960, 0.45],
      [3060, 1],
      [6400, 0.5],
      [6470, 1],
      [8000, 1],
    ].map(([at, alpha]) => ({ part: 'it', at, to: { alpha } })),
  },
  sways: swing('it', { angle: -2.5 }, { angle: 2.5 }, 1700),
} as const satisfies Record<string, TransitionSource>;

/** A picture that moves around the point where it is held. */
export function moving(
  name: string,
  drawing: Art,
  motion: keyof typeof motions,
  x: number,
  y: number,
  options: PlaceSource = {},
): PartSource {
  const item = component(name, 0, 0, {
    hollow: true,
    parts: [picture(drawing, { name: 'it' })],
    transitions: { moves: motions[motion] },
  });
  return place(item, { x, y, ...options });
}

// ---- Scenery

/** The moon behind a window with bars; its light lies on the floor. */
export function nightWindow(width: number, height: number, moon = 0.7): Art {
  const pane = (x: number, w: number) =>
    box(x, 8, w, height - 16, 2, downFrom(0, height, '#16264a', '#40609a'));
  const half = (width - 28) / 2;
  return art(
    width,
    height,
    box(0, 0, width, height, 6, '#2a3850') +
      pane(9, half) +
      pane(19 + half, half) +
      disc(width * moon, height * 0.3, 17, '#fff3c4') +
      disc(width * moon - 7, height * 0.3 - 4, 15, '#1c2f58') +
      [0.15, 0.32, 0.88].map((x, i) => disc(width * x, height * (0.2 + i * 0.13), 2, '#dfe8ff')).join('') +
      path(`M9 ${height - 8} q${width * 0.2} -34 ${width * 0.4} -12 t${width * 0.5} -6 v18z`, '#122038') +
      box(-4, height - 8, width + 8, 12, 3, '#50658a'),
  );
}

export const moonlight = (width: number): Art =>
  art(width + 150, 150, path(`M0 0 H${width} L${width + 150} 150 H110z`, '#9fc0ff', ' opacity=".13"'));

/** Hangs from the ceiling; only some still burn. */
export const ceilingLamp = (lit = true): Art =>
  artAt(
    -150,
    0,
    300,
    430,
    (lit ? path('M-34 44 H34 L150 430 H-150z', downFrom(40, 430, '#ffedb033', '#ffedb000')) : '') +
      line('M0 0 V24', '#1a2434', 5) +
      path('M-40 46 L-24 22 H24 L40 46z', '#33435c') +
      oval(0, 47, 34, 7, lit ? '#fff1bf' : '#4d5a70'),
  );

// ---- The stories

/** A clock's face without its hands, held by its middle. */
export function clockFace(frame: Color, size: number, square = false): Art {
  const half = size / 2;
  return artAt(
    -half - 4,
    -half - 4,
    size + 8,
    size + 8,
    (square ? box(-half, -half, size, size, 12, frame, outlined) : disc(0, 0, half, frame, outlined)) +
      disc(0, 0, half - 9, '#fdf6dc') +
      times(12, (i) => moved(0, 0, box(-2, -half + 13, 4, i % 3 ? 6 : 11, 1, OUTLINE), i * 30)),
  );
}

const hand = (length: number, width: number) => line(`M0 0 V${-length}`, OUTLINE, width);
const hands = (size: number): string =>
  moved(0, 0, hand(size * 0.2, 7), 58) + moved(0, 0, hand(size * 0.31, 5), -14) + disc(0, 0, 5, '#c0392b');

/** Runs back when it is odd, and has stopped long ago when not. */
export function clock(name: string, x: number, y: number, size: number) {
  const still = artAt(-size / 2, -size / 2, size, size, hands(size));
  return {
    usual: [picture(still, { x, y })],
    odd: [moving(name, still, 'turnsBack', x, y)],
  };
}

/** A pale arm in a sleeve, held where it comes out of something; it waves. */
export const paleArm = (sleeve: Color, length = 96, scale = 1): Art =>
  artAt(
    -48 * scale,
    -(length + 60) * scale,
    96 * scale,
    (length + 66) * scale,
    moved(
      0,
      0,
      path(`M-15 4 L-12 ${-length} H12 L15 4z`, '#c9dfe0', outlined) +
        path(`M-19 4 L-17 ${-length * 0.5} H17 L19 4z`, sleeve, outlined) +
        [-24, -11, 2, 14]
          .map((x, i) =>
            moved(x * 0.62, -length - 12, box(-5.5, -38, 11, 42, 5.5, '#d8ecec', outlined), x * 0.9 + i),
          )
          .join('') +
        moved(14, -length - 2, box(-5, -30, 11, 34, 5.5, '#d8ecec', outlined), 62) +
        box(-18, -length - 26, 36, 34, 13, '#d8ecec') +
        line(`M-18 ${-length - 6} q0 14 8 14 M18 ${-length - 6} q0 14 -8 14`, OUTLINE, 4),
      0,
      scale,
    ),
  );

/** Rings of a sound, to both sides of where it comes from. */
export const soundRings = (size = 1): Art =>
  artAt(
    -74 * size,
    -50 * size,
    148 * size,
    100 * size,
    moved(
      0,
      0,
      [34, 50, 66]
        .map((r, i) =>
          clear(
            1 - i * 0.22,
            line(`M${r} ${-r * 0.5} q${r * 0.24} ${r * 0.5} 0 ${r}`, '#ffd65c', 7) +
              line(`M${-r} ${-r * 0.5} q${-r * 0.24} ${r * 0.5} 0 ${r}`, '#ffd65c', 7),
          ),
        )
        .join(''),
      0,
      size,
    ),
  );

const sole = (color: Color): string =>
  oval(0, 0, 8, 13, color) +
  oval(1, 18, 6.5, 8, color) +
  [-7, -2.5, 2.5, 7].map((x, i) => disc(x, -17 + Math.abs(i - 1) * 1.6, 3.1, color)).join('');

/** Steps that lead up a wall, the lowest at the origin. */
export function footprints(color: Color, steps: number, lean = 14): Art {
  const rise = 46;
  const side = Math.abs(lean) * steps + 40;
  return artAt(
    -side,
    -steps * rise - 26,
    side * 2,
    steps * rise + 60,
    times(steps, (i) =>
      moved(i * lean + (i % 2 ? 17 : -17), -i * rise, sole(color), (i % 2 ? 12 : -8) + lean, 1.25),
    ),
  );
}

/** A shadow on the wall. */
export const shade = (x: number, y: number, width: number, height: number, svg: string): Art =>
  artAt(x, y, width, height, clear(0.62, svg));
export const SHADE: Color = '#0a1020';

/** Someone with long hair whose arms reach out, as a shadow; stands at the origin. */
export const reachingShadow = shade(
  -110,
  -300,
  220,
  304,
  path(
    'M-26 0 Q-34 -90 -28 -150 Q-70 -176 -92 -214 L-104 -210 L-96 -222 L-108 -228 L-94 -230 L-98 -242 L-84 -232 Q-56 -196 -26 -184 Q-46 -300 0 -300 Q46 -300 28 -184 Q58 -196 84 -236 L98 -246 L94 -234 L108 -232 L96 -226 L104 -214 L92 -216 Q70 -176 30 -150 Q36 -90 28 0z',
    SHADE,
  ) +
    oval(-10, -252, 5, 8, '#e8f2ff') +
    oval(12, -252, 5, 8, '#e8f2ff'),
);

/** A pale girl who looks straight out of a frame. */
export const staringGirl = (scale = 1): Art =>
  artAt(
    -62 * scale,
    -120 * scale,
    124 * scale,
    124 * scale,
    moved(
      0,
      0,
      path('M-58 0 Q-66 -112 0 -116 Q66 -112 58 0z', '#10141f') +
        path('M-50 0 Q-46 -22 -16 -26 H16 Q46 -22 50 0z', '#e6ebe4') +
        oval(0, -56, 33, 38, '#dfe9ea') +
        path('M-36 -60 Q-30 -100 0 -98 Q30 -100 36 -60 Q20 -84 4 -82 Q-20 -84 -36 -60z', '#10141f') +
        [-13, 13].map((x) => oval(x, -56, 9, 11, '#0a0d14') + disc(x, -56, 3, '#ff5a4d')).join('') +
        line('M-9 -32 q9 5 18 0', '#7a3a44', 4),
      0,
      scale,
    ),
  );

// ---- Things that stand about

/** A block of furniture with an outline: one that can be searched. It stands at the middle of its foot. */
export function cupboard(width: number, height: number, color: Color, doors: number): Art {
  const w = (width - 16) / doors;
  return artAt(
    -width / 2 - 3,
    -height - 3,
    width + 6,
    height + 8,
    box(-width / 2, -height, width, height, 6, darker(color, 0.3), outlined) +
      box(-width / 2 + 3, -height + 3, width - 6, 12, 4, lighter(color, 0.25)) +
      times(doors, (i) => {
        const x = -width / 2 + 8 + i * w;
        return (
          box(x + 2, -height + 22, w - 4, height - 32, 4, down(color, darker(color, 0.14)), fineline) +
          disc(i % 2 ? x + 14 : x + w - 14, -height * 0.5, 4.5, '#ffd65c', fineline)
        );
      }),
  );
}

export function drawers(width: number, height: number, color: Color, count: number): Art {
  const h = (height - 14) / count;
  return artAt(
    -width / 2 - 3,
    -height - 3,
    width + 6,
    height + 8,
    box(-width / 2, -height, width, height, 6, darker(color, 0.3), outlined) +
      times(count, (i) => {
        const [x, y] = [-width / 2 + 8, -height + 9 + i * h];
        return (
          box(x, y, width - 16, h - 5, 4, i % 2 ? color : lighter(color, 0.08), fineline) +
          box(-14, y + h * 0.36, 28, 7, 3.5, '#ffd65c', fineline)
        );
      }),
  );
}
