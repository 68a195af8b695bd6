import { art, box, component, disc, line, picture, times } from '#kit';

/** The pattern of the table repeats after so much. */
export const TILE = 320;

const hexagon = (x: number, y: number, r: number) =>
  `M${Array.from({ length: 6 }, (_, i) => `${(x + Math.sin((i * Math.PI) / 3) * r).toFixed(1)} ${(y - Math.cos((i * Math.PI) / 3) * r).toFixed(1)}`).join('L')}z`;

const mat = '#5ba5ad';
const thin = '#6fb5bb';
const strong = '#7fc2c6';
/** A soft mat with fine lines, and a molecule printed on every second field. */
const tiles = art(
  TILE,
  TILE,
  box(0, 0, TILE, TILE, 0, mat) +
    times(7, (i) => line(`M0 ${(i + 1) * 40} H${TILE} M${(i + 1) * 40} 0 V${TILE}`, thin, 1.6)) +
    line(`M0 0 H${TILE} M0 160 H${TILE} M0 0 V${TILE} M160 0 V${TILE}`, strong, 4) +
    line(`${hexagon(66, 86, 28)} ${hexagon(114.5, 86, 28)}`, thin, 6) +
    line('M66 58 V40 M138 100 L154 109', thin, 6) +
    line('M232 268 L262 250 L286 268 M262 250 V222', thin, 6) +
    times(4, (i) => disc([232, 262, 286, 262][i]!, [268, 250, 268, 222][i]!, i === 1 ? 11 : 8, thin)),
);

/** The table top. It goes on in all directions. */
export const Bench = component('Bench', 1280, 720, {
  hollow: true,
  clips: true,
  parts: [
    picture(tiles, {
      name: 'tiles',
      tiled: true,
      x: -TILE,
      y: -TILE,
      width: 1280 + 2 * TILE,
      height: 720 + 2 * TILE,
      hold: ['stretch', 'stretch'],
    }),
  ],
});
