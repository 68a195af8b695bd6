import type { Art, ComponentSource, PartSource } from '#kit';
import { component, icon, picture, pill, place, text, whiteTextOn } from '#kit';
import { dusk as p } from '../palette.ts';

const ICON = 52;
const GAP = 14;
const counters: readonly (readonly [name: string, what: Art, width: number])[] = [
  ['power', icon('noto:flexed-biceps', ICON), 156],
  ['coin', icon('noto:coin', ICON), 190],
  ['record', icon('noto:trophy', ICON), 190],
];

const pills = component('CounterPills', 570, 56, {
  clickThrough: true,
  parts: counters.map(([, , width], i) => picture(pill(p, 44), { ...at(i), width: width - 8 })),
});

/** Power, coins and the heaviest catch. */
export const InfoComp: ComponentSource = component('InfoComp', 570, 56, {
  id: 'f2tyn9',
  clickThrough: true,
  parts: [
    place(pills),
    ...counters.flatMap(([name, what, width], i): PartSource[] => {
      const { x } = at(i);
      const number = text('0', {
        name,
        x: x + 46,
        y: 6,
        width: width - 62,
        height: 44,
        ...whiteTextOn(p.hud, 27),
      });
      return [{ ...number, index: 2 + i * 2 }, picture(what, { x: x - 8, y: 2 })];
    }),
  ],
});

function at(i: number): { x: number; y: number } {
  const before = counters.slice(0, i).reduce((x, [, , width]) => x + width + GAP, 0);
  return { x: before + 8, y: 6 };
}
