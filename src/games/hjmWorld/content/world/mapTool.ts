import { artAt, disc, edge, groundShadow, hop, icon, label, picture, rimmed, text } from '#kit';

const SIZE = 54;
/** Goods lie on a disc: a small tree alone would look as if it grew there. */
const plate = artAt(
  -SIZE / 2,
  -SIZE / 2,
  SIZE,
  SIZE,
  disc(0, 0, SIZE / 2 - 2, '#c99a4a', edge(3)) + disc(0, 0, SIZE / 2 - 6, '#fff6dc'),
);
const middle = { anchor: [0.5, 0.5], x: SIZE / 2, y: SIZE / 2 } as const;

const hops = hop('icon', SIZE / 2, 8, 520);

/** Something to pick up: goods, coins or diamonds. It lies by its middle. */
export const mapTool = label('MapTool', SIZE, SIZE, {
  anchor: [0.5, 0.5],
  hollow: true,
  controllers: { c1: ['item', 'coin', 'diamond'] },
  parts: [
    picture(artAt(-24, -8, 48, 16, groundShadow(20, 6)), { x: SIZE / 2, y: SIZE }),
    picture(plate, { name: 'plate', ...middle, only: { c1: ['item'] } }),
    picture(null, {
      name: 'icon',
      ...middle,
      width: 36,
      height: 36,
      fit: 'contain',
      only: { c1: ['item'] },
    }),
    picture(icon('noto:coin', 46), {
      name: 'money',
      ...middle,
      only: { c1: ['coin', 'diamond'] },
      pages: { c1: { diamond: { art: icon('noto:gem-stone', 46) } } },
    }),
    text('', {
      name: 'title',
      x: SIZE / 2 - 6,
      y: SIZE - 24,
      width: 50,
      height: 30,
      ...rimmed('#5b6470', 24),
    }),
  ],
  transitions: {
    show: { ...hops, steps: [...hops.steps, ...hop('plate', SIZE / 2, 8, 520).steps] },
    shine: hop('money', SIZE / 2, 8, 520),
  },
});
