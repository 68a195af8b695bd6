import {
  artAt,
  box,
  component,
  disc,
  nineSlice,
  outlined,
  picture,
  pinnedRight,
  shape,
  sideEdges,
} from '#kit';

const [LENGTH, WIDTH] = [100, 26];
const [CLOTH, SKIN] = ['#ff9a2e', '#ffd9b0'] as const;

const sleeve = nineSlice(
  60,
  WIDTH,
  box(-6, 2.25, 72, WIDTH - 4.5, 9, CLOTH, outlined) + box(0, 6, 60, 4, 2, '#ffc98a'),
  sideEdges(8),
);
const hand = artAt(
  -10,
  -20,
  44,
  40,
  box(-8, -13, 10, 26, 4, '#fff3dc', outlined) +
    disc(12, 0, 14, SKIN, outlined) +
    box(14, -16, 16, 9, 4.5, SKIN, outlined) +
    box(16, 6, 15, 9, 4.5, SKIN, outlined),
);
const atItsEnd = { x: LENGTH, y: WIDTH / 2, ...pinnedRight } as const;

/** Grows to the right from the shoulder. Whom it has fetched hangs on its hand. */
export const arm = component('Cj', LENGTH, WIDTH, {
  id: 'jchsoi',
  anchor: [0, 0.5],
  clickThrough: true,
  controllers: { showRen: ['reaches', 'holds'] },
  parts: [
    picture(sleeve, { name: 'sleeve', width: LENGTH, pin: ['stretch', 'start'] }),
    shape('none', { name: 'hand', ...atItsEnd }),
    picture(hand, atItsEnd),
  ],
});
