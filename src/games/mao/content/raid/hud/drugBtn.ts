/*
 * Builds a round button with an empty list placed on it, which is visible only while the showList
 * controller is on its open page.
 */
import { button, component, icon, picture, place, roundButtonFace, text, whiteTextOn } from '#kit';
import { gameGoodsItem } from './gameGoodsItem.ts';

const BUTTON_SIZE = 92;

/**
 * As wide as one item, with its lower right corner as the anchor, so its place at -6, -12 on the
 * button lies above the upper edge.
 */
const drugList = component('DrugList', gameGoodsItem.width, 1, {
  clickThrough: true,
  anchor: [1, 1],
  parts: [],
});

/** The button for drugs and their number. It opens a list above itself. */
export const drugBtn = button('DrugBtn', BUTTON_SIZE, BUTTON_SIZE, {
  anchor: [0.5, 0.5],
  controllers: { showList: ['closed', 'open'] },
  parts: [
    picture(roundButtonFace('#55b04a', BUTTON_SIZE)),
    place(drugList, { name: 'listComp', index: 1, x: -6, y: -12, visibleOn: { showList: ['open'] } }),
    picture(icon('noto:adhesive-bandage', 54), { x: 19, y: 17 }),
    text('', { name: 'title', x: 56, y: -8, width: 44, height: 38, ...whiteTextOn('#2f7a2b', 30) }),
  ],
});
