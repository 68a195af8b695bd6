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

/** Four pieces of this width cover the widest screen, and the way to the next one. */
const WIDTH = 800;
const HEIGHT = 720;
const { stone, haze, sky: air } = night;

/** A piece of a row, in two looks, each also seen from behind. All begin and end alike, so that any two join. */
function strip(
  name: string,
  top: number,
  draw: (chance: Chance, look: 0 | 1) => string,
  { behind = [], before = [] }: { behind?: readonly PartSource[]; before?: readonly PartSource[] } = {},
): ComponentSource {
  const look = (which: 0 | 1): Art =>
    art(WIDTH, HEIGHT - top, moved(0, -top, draw(new Chance(which + name.length * 3), which)));
  return component(name, WIDTH, HEIGHT, {
    clickThrough: true,
    controllers: { sky: ['0', '1'], turned: ['no', 'yes'] },
    parts: [
      ...behind,
      picture(look(0), {
        y: top,
        pages: { sky: { 1: { art: look(1) } }, turned: { yes: { x: WIDTH, scaleX: -1 } } },
      }),
      ...before,
    ],
  });
}

const cloudBank = (x: number, y: number, width: number): string =>
  times(3, (i) => box(x + i * 24, y + i * 15, width - i * 60, 15, 7.5, faded(haze, 0.5 - i * 0.12)));

export const skyMap = strip(
  'skyMap',
  0,
  (chance, look) =>
    sky(night, 640) +
    stars(chance, 90, 420) +
    (look ? cloudBank(90, 190, 300) + cloudBank(470, 120, 230) : cloudBank(300, 150, 280)),
);

interface Row {
  readonly low: number;
  readonly high: number;
  readonly color: Color;
  readonly lit: readonly Color[];
  /** How dark the other windows are: less far away. */
  readonly unlit: number;
}

/** Houses side by side from one edge to the other. */
function houses(chance: Chance, { low, high, color, lit, unlit }: Row): string {
  const count = 6;
  const cuts = Array.from({ length: count + 1 }, (_, i) =>
    i % count ? Math.round((i / count) * WIDTH + chance.between(-20, 20)) : (i / count) * WIDTH,
  );
  return times(count, (i) => {
    const [x, width] = [cuts[i]!, cuts[i + 1]! - cuts[i]!];
    const top = Math.round(chance.between(low, high));
    const own = mix(color, darker(color, 0.25), chance.next());
    const columns = Math.floor((width - 24) / 26);
    const windows = times(columns * 7, (n) => {
      const [wx, wy] = [x + 16 + (n % columns) * 26, top + 28 + Math.floor(n / columns) * 36];
      return box(wx, wy, 14, 20, 2, chance.next() > 0.5 ? chance.pick(lit) : darker(own, unlit));
    });
    const mast =
      chance.next() > 0.55
        ? line(`M${x + width / 2} ${top} v-40`, own, 5) + disc(x + width / 2, top - 42, 4.5, '#ff5a6a')
        : '';
    return (
      mast +
      box(x, top, width, HEIGHT - top, 0, verticalGradient(lighter(own, 0.12), own)) +
      box(x, top, width, 7, 0, lighter(own, 0.3)) +
      windows
    );
  });
}

const far = mix(stone, haze, 0.7);
const farLight = faded('#ffd9f0', 0.5);

/** A tower with a room to look out from, above all houses. */
const lookout = (x: number, top: number): string =>
  line(`M${x} ${top} v-46`, lighter(far, 0.2), 5) +
  disc(x, top - 48, 5, '#ff5a6a') +
  path(
    `M${x - 12} ${top} h24 L${x + 30} ${HEIGHT} h-60z`,
    horizontalGradient(lighter(far, 0.3), far, darker(far, 0.1)),
  ) +
  box(x - 36, top + 46, 72, 28, 14, lighter(far, 0.34)) +
  times(5, (i) => box(x - 27 + i * 12, top + 54, 7, 10, 2, farLight));

/** The big wheel of a fair. */
const wheel = (x: number, y: number, r: number): string =>
  line(`M${x} ${y} L${x - 58} ${HEIGHT} M${x} ${y} L${x + 58} ${HEIGHT}`, lighter(far, 0.16), 9) +
  times(8, (i) => {
    const [dx, dy] = [Math.cos((i * Math.PI) / 4) * r, Math.sin((i * Math.PI) / 4) * r];
    return (
      line(`M${x} ${y} l${dx} ${dy}`, lighter(far, 0.24), 3) +
      disc(x + dx, y + dy, 10, i % 2 ? farLight : faded('#9fe8ff', 0.5))
    );
  }) +
  disc(x, y, r, 'none', stroke(lighter(far, 0.3), 7)) +
  disc(x, y, 11, lighter(far, 0.4));

/** What rises over the houses of one look. There is only one of it: from behind they stand alone. */
const landmark = (sky: '0' | '1', x: number, reach: number, drawn: string): PartSource =>
  picture(artAt(-reach, 190, 2 * reach, 290, drawn), { x, visibleOn: { sky: [sky], turned: ['no'] } });

export const phantomMap = strip(
  'phantomMap',
  190,
  (chance) => houses(chance, { low: 350, high: 470, color: far, lit: [faded('#ffd9f0', 0.24)], unlit: 0.08 }),
  { behind: [landmark('0', 250, 36, lookout(0, 250)), landmark('1', 430, 112, wheel(0, 304, 98))] },
);

export const buildingMap = strip('buildingMap', 340, (chance) =>
  houses(chance, {
    low: 400,
    high: 560,
    color: mix(stone, air, 0.42),
    lit: ['#ffe08a', '#ffd06a', '#9fe8ff'],
    unlit: 0.3,
  }),
);

const ROOF = 650;
const near = mix(stone, air, 0.72);

/** A sign on two posts, for one look of the roofs as seen from one side. */
function neon(sky: '0' | '1', turned: 'no' | 'yes', x: number, words: string, color: Color): PartSource {
  const [width, high] = [124, 104];
  const sign = artAt(
    -width / 2 - 4,
    -high - 2,
    width + 8,
    high + 2,
    line('M-38 0 v-40 M38 0 v-40', darker(near, 0.3), 8) +
      box(-width / 2, 2 - high, width, 66, 10, darker(near, 0.45), stroke(color, 5)) +
      lettering(0, -54, 40, words, '#ffffff', ` stroke="${color}" stroke-width="5" paint-order="stroke"`),
  );
  return picture(sign, { x, y: ROOF, visibleOn: { sky: [sky], turned: [turned] } });
}

const tank = (x: number): string =>
  line(
    `M${x + 12} ${ROOF} v-36 M${x + 68} ${ROOF} v-36 M${x + 12} ${ROOF - 6} l56 -26`,
    darker(near, 0.4),
    7,
  ) +
  box(x, ROOF - 96, 80, 62, 6, horizontalGradient(lighter(near, 0.34), near, darker(near, 0.2))) +
  line(`M${x + 2} ${ROOF - 78} h76 M${x + 2} ${ROOF - 52} h76`, darker(near, 0.28), 5) +
  path(`M${x - 6} ${ROOF - 94} L${x + 40} ${ROOF - 124} L${x + 86} ${ROOF - 94}z`, lighter(near, 0.3)) +
  path(`M${x + 40} ${ROOF - 124} L${x + 86} ${ROOF - 94} h-30z`, near);

/** Cools the rooms below. */
const cooler = (x: number): string =>
  box(x, ROOF - 52, 92, 52, 7, verticalGradient(lighter(near, 0.42), lighter(near, 0.14))) +
  disc(x + 32, ROOF - 26, 19, darker(near, 0.35)) +
  line(`M${x + 18} ${ROOF - 32} l28 12 M${x + 26} ${ROOF - 12} l12 -28`, lighter(near, 0.3), 5) +
  line(
    `M${x + 62} ${ROOF - 36} h18 M${x + 62} ${ROOF - 26} h18 M${x + 62} ${ROOF - 16} h18`,
    darker(near, 0.2),
    4,
  );

const LAMPS: readonly Color[] = ['#ffd84f', '#ff6f9f', '#6fe0ff'];
/** Coloured lamps on a line between two poles. */
const lamps = (x: number, width: number): string =>
  line(`M${x} ${ROOF} v-84 M${x + width} ${ROOF} v-84`, darker(near, 0.4), 6) +
  line(`M${x} ${ROOF - 82} q${width / 2} 56 ${width} 0`, darker(near, 0.5), 3) +
  times(6, (i) => {
    const part = (i + 0.5) / 6;
    const [cx, cy] = [x + width * part, ROOF - 76 + 112 * part * (1 - part)];
    const color = LAMPS[i % LAMPS.length]!;
    return disc(cx, cy, 15, faded(color, 0.25)) + disc(cx, cy, 7, color);
  });

/** The roofs just below, and the air that rushes past. */
export const cityMap = strip(
  'cityMap',
  60,
  (chance, look) => {
    const rush = times(7, () => {
      const [x, y] = [chance.between(20, 560), chance.between(80, 500)];
      return line(`M${x} ${y} h${chance.between(90, 220)}`, '#ffffff', chance.between(2.5, 5), 0.3);
    });
    const roofs =
      box(0, ROOF, WIDTH, HEIGHT - ROOF, 0, verticalGradient(near, darker(near, 0.3))) +
      times(21, (i) => box(i * 40 - 37, ROOF + 42 - (i % 2) * 24, 74, 20, 4, lighter(near, 0.07))) +
      box(0, ROOF, WIDTH, 14, 0, lighter(near, 0.34)) +
      box(0, ROOF + 14, WIDTH, 5, 0, darker(near, 0.3));
    const things = look
      ? lamps(290, 200) + tank(560) + cooler(670)
      : tank(70) + cooler(190) + lamps(540, 190);
    return rush + things + roofs;
  },
  {
    before: [
      neon('0', 'no', 392, '拉面', '#39d0ff'),
      neon('0', 'yes', WIDTH - 392, '茶楼', '#5fe08a'),
      neon('1', 'no', 172, '夜市', '#ff4f8b'),
      neon('1', 'yes', WIDTH - 172, '书店', '#ffb03f'),
    ],
  },
);
