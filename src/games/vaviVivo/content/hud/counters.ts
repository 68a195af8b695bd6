/*
 * Lays out three counters in a row. Background, icon and number of a counter share the x that
 * `counterPosition` returns, so they stay aligned when a width in `counters` changes.
 */
import type { Art, ComponentSource, PartSource } from '#kit';
import { component, counterBackground, icon, picture, place, text, whiteTextOn } from '#kit';
import { dusk as p } from '../palette.ts';

const ICON_SIZE = 52;
const COUNTER_GAP = 14;
const counters: readonly (readonly [name: string, art: Art, width: number])[] = [
  ['power', icon('noto:flexed-biceps', ICON_SIZE), 156],
  ['coin', icon('noto:coin', ICON_SIZE), 190],
  ['record', icon('noto:trophy', ICON_SIZE), 190],
];

const counterBackgrounds = component('CounterPills', 570, 56, {
  clickThrough: true,
  parts: counters.map(([, , width], i) =>
    picture(counterBackground(p, 44), { ...counterPosition(i), width: width - 8 }),
  ),
});

/** Shows the player's power, coins and heaviest catch. */
export const playerCounters: ComponentSource = component('InfoComp', 570, 56, {
  id: 'f2tyn9',
  clickThrough: true,
  parts: [
    place(counterBackgrounds),
    ...counters.flatMap(([name, art, width], i): PartSource[] => {
      const { x } = counterPosition(i);
      const counterText = text('0', {
        name,
        x: x + 46,
        y: 6,
        width: width - 62,
        height: 44,
        ...whiteTextOn(p.hud, 27),
      });
      // The texts take the child indexes 2, 4 and 6; the icons get no explicit index.
      return [{ ...counterText, index: 2 + i * 2 }, picture(art, { x: x - 8, y: 2 })];
    }),
  ],
});

function counterPosition(i: number): { x: number; y: number } {
  // Adds up the widths and gaps before counter `i`: with 156 and 190 in front, the third starts at
  // 156 + 14 + 190 + 14 + 8 = 382.
  const previousWidth = counters.slice(0, i).reduce((x, [, , width]) => x + width + COUNTER_GAP, 0);
  return { x: previousWidth + 8, y: 6 };
}
