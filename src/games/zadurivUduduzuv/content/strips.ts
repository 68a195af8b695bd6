import type { Art, Color, ComponentSource } from '#kit';
import {
  art,
  box,
  Chance,
  component,
  darker,
  disc,
  down,
  faded,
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
} from '#kit';
import { night } from './palette.ts';

/** Four pieces of this width cover the widest screen, and the way to the next one. */
const WIDTH = 800;
const HEIGHT = 720;
const { stone, haze, sky: air } = night;

/** A piece of a row, in two looks; both begin and end alike, so that any two join. */
function strip(name: string, top: number, draw: (chance: Chance, look: 0 | 1) => string): ComponentSource {
  const look = (which: 0 | 1): Art =>
    art(WIDTH, HEIGHT - top, moved(0, -top, draw(new Chance(which + name.length * 3), which)));
  return component(name, WIDTH, HEIGHT, {
    hollow: true,
    controllers: { sky: ['0', '1'] },
    parts: [picture(look(0), { y: top, pages: { sky: { 1: { art: look(1) } } } })],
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
}

/** Houses side by side from one edge to the other. */
function houses(chance: Chance, { low, high, color, lit }: Row): string {
  const count = 6;
  const cuts = Array.from({ length: count + 1 }, (_, i) =>
    i % count ? Math.round((i / count) * WIDTH + chance.between(-20, 20)) : (i / count) * WIDTH,
  );
  return times(count, (i) => {
    const [x, width] = [cuts[i]!, cuts[i + 1]! - cuts[i]!];
    const top = Math.round(chance.between(low, high));
    const own = mix(color, darker(color, 0.25), chance.next());
    const columns = Math.floor((width - 24) / 26);
    const windows = times(lit.length ? columns * 7 : 0, (n) => {
      const [wx, wy] = [x + 16 + (n % columns) * 26, top + 28 + Math.floor(n / columns) * 36];
      return box(wx, wy, 14, 20, 2, chance.next() > 0.5 ? chance.pick(lit) : darker(own, 0.3));
    });
    const mast =
      chance.next() > 0.55
        ? line(`M${x + width / 2} ${top} v-40`, own, 5) + disc(x + width / 2, top - 42, 4.5, '#ff5a6a')
        : '';
    return (
      mast +
      box(x, top, width, HEIGHT - top, 0, down(lighter(own, 0.12), own)) +
      box(x, top, width, 7, 0, lighter(own, 0.3)) +
      windows
    );
  });
}

export const phantomMap = strip('phantomMap', 250, (chance) =>
  houses(chance, { low: 300, high: 460, color: mix(stone, haze, 0.7), lit: [] }),
);

export const buildingMap = strip('buildingMap', 340, (chance) =>
  houses(chance, {
    low: 400,
    high: 560,
    color: mix(stone, air, 0.42),
    lit: ['#ffe08a', '#ffd06a', '#9fe8ff'],
  }),
);

const ROOF = 650;
const near = mix(stone, air, 0.72);

function neon(x: number, words: string, color: Color): string {
  const width = words.length * 44 + 36;
  return (
    line(`M${x + 24} ${ROOF} v-40 M${x + width - 24} ${ROOF} v-40`, darker(near, 0.3), 8) +
    box(x, ROOF - 102, width, 66, 10, darker(near, 0.45), stroke(color, 5)) +
    lettering(
      x + width / 2,
      ROOF - 54,
      40,
      words,
      '#ffffff',
      ` stroke="${color}" stroke-width="5" paint-order="stroke"`,
    )
  );
}

const tank = (x: number): string =>
  line(`M${x + 12} ${ROOF} v-36 M${x + 68} ${ROOF} v-36`, darker(near, 0.4), 8) +
  box(x, ROOF - 96, 80, 62, 6, down(lighter(near, 0.2), near)) +
  path(`M${x - 6} ${ROOF - 94} L${x + 40} ${ROOF - 124} L${x + 86} ${ROOF - 94}z`, lighter(near, 0.25));

/** The roofs just below, and the air that rushes past. */
export const cityMap = strip('cityMap', 60, (chance, look) => {
  const rush = times(7, () => {
    const [x, y] = [chance.between(20, 560), chance.between(80, 500)];
    return line(`M${x} ${y} h${chance.between(90, 220)}`, '#ffffff', chance.between(2.5, 5), 0.3);
  });
  const roofs =
    box(0, ROOF, WIDTH, HEIGHT - ROOF, 0, down(near, darker(near, 0.3))) +
    box(0, ROOF, WIDTH, 12, 0, lighter(near, 0.26));
  const things = look ? neon(120, '夜市', '#ff4f8b') + tank(560) : tank(90) + neon(420, '拉面', '#39d0ff');
  return rush + things + roofs;
});
