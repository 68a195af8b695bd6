/*
 * Turns a block into floor parts: a white rounded rectangle, a smaller green one, then an icon and
 * a caption placed from the block's centre.
 */
import type { Block, PartSource } from '#kit';
import { artAt, lettering, picture, shape, uiIcon } from '#kit';

const EXIT_COLOR = '#37c978';
/**
 * Taken off both sides: a block 200 wide gets a green area 180 wide.
 */
const RIM_WIDTH = 10;

/** Marks the exit on the floor. */
export const exitMark = ({ x, y, width, height }: Block): PartSource[] => [
  shape('rect', { x, y, width, height, color: '#ffffff', alpha: 0.85, radius: 22 }),
  shape('rect', {
    x: x + RIM_WIDTH,
    y: y + RIM_WIDTH,
    width: width - RIM_WIDTH * 2,
    height: height - RIM_WIDTH * 2,
    color: EXIT_COLOR,
    alpha: 0.9,
    radius: 14,
  }),
  picture(uiIcon('home', 110), { x: x + width / 2 - 55, y: y + height / 2 - 92, alpha: 0.9 }),
  picture(artAt(-90, -40, 180, 56, lettering(0, 0, 40, '撤离点', '#ffffff')), {
    x: x + width / 2,
    y: y + height / 2 + 62,
  }),
];
