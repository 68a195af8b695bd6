import type { Art, Color, ComponentSource, UiIconName } from '#kit';
import { coloredSlot, component, compose, picture, roundButton, scaled, stretched, uiIcon } from '#kit';

/** Symbols of the combos. In the table of fishing methods, `order` contains their indexes. */
const symbols: readonly (readonly [UiIconName, Color])[] = [
  ['left', '#4b8fd8'],
  ['right', '#3fae7a'],
  ['up', '#f0823c'],
  ['down', '#9a6ad0'],
  ['again', '#e0508a'],
  ['bolt', '#e8b22c'],
];

const symbolPages = symbols.map((_, i) => `${i}`);

const symbolTile = ([name, color]: readonly [UiIconName, Color], size: number): Art =>
  compose(stretched(coloredSlot(color), size, size), scaled(size / 48, uiIcon(name, 48)));

/** Returns a component that shows one symbol of a combo. Both sizes use the same pictures. */
function symbolSlot(name: string, size: number): ComponentSource {
  const tiles = symbols.map((symbol) => symbolTile(symbol, 60));
  return component(name, size, size, {
    controllers: { w: symbolPages },
    parts: [
      picture(tiles[0]!, {
        width: size,
        height: size,
        pages: { w: Object.fromEntries(tiles.map((art, i) => [`${i}`, { art }])) },
      }),
    ],
  });
}

export const OrderSlot = symbolSlot('OrderSlot', 48);
export const OrderSlot2 = symbolSlot('OrderSlot2', 66);

/** Buttons for entering a combo. */
export const symbolButtons = symbols.map(([name, color], i) =>
  roundButton(`Symbol${i}`, color, 124, uiIcon(name, 76)),
);
