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

const [ARM_LENGTH, ARM_WIDTH] = [100, 26];
const [SLEEVE_COLOR, SKIN_COLOR] = ['#ff9a2e', '#ffd9b0'] as const;

const sleeve = nineSlice(
  60,
  ARM_WIDTH,
  box(-6, 2.25, 72, ARM_WIDTH - 4.5, 9, SLEEVE_COLOR, outlined) + box(0, 6, 60, 4, 2, '#ffc98a'),
  sideEdges(8),
);
const hand = artAt(
  -10,
  -20,
  44,
  40,
  box(-8, -13, 10, 26, 4, '#fff3dc', outlined) +
    disc(12, 0, 14, SKIN_COLOR, outlined) +
    box(14, -16, 16, 9, 4.5, SKIN_COLOR, outlined) +
    box(16, 6, 15, 9, 4.5, SKIN_COLOR, outlined),
);
const atArmEnd = { x: ARM_LENGTH, y: ARM_WIDTH / 2, ...pinnedRight } as const;

/**
 * The arm with which the player rescues people. It grows to the right from the shoulder. The game adds the rescued
 * person to the part `hand`.
 */
export const arm = component('Cj', ARM_LENGTH, ARM_WIDTH, {
  id: 'jchsoi',
  anchor: [0, 0.5],
  clickThrough: true,
  controllers: { showRen: ['reaches', 'holds'] },
  parts: [
    picture(sleeve, { name: 'sleeve', width: ARM_LENGTH, pin: ['stretch', 'start'] }),
    shape('none', { name: 'hand', ...atArmEnd }),
    picture(hand, atArmEnd),
  ],
});
