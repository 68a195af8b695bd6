/*
 * Lays out a trade: the goods to pay with on the left, an arrow, and the skin on the right.
 * `icon1`, `icon2`, `numTF` and `name` start empty and are found by their names. Two controllers
 * change the look independently: `c1` decides whether the arrow buttons for browsing are visible,
 * and `can` gives the number its shortage colour on the page "no".
 */
import {
  colorPanel,
  component,
  cover,
  darkText,
  innerPanel,
  picture,
  place,
  primaryButton,
  roundButton,
  SHORTAGE_COLOR,
  text,
  uiIcon,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { campusPalette } from '../palette.ts';

const [WIDTH, HEIGHT] = [720, 520];
/**
 * The frame starts 40 px below the top of the component and is 40 px less high, so it still ends
 * at the bottom edge, 520. The background and the close button both get this object, which keeps
 * the button on the frame when the frame moves.
 */
const windowFrame = { title: '兑换限定皮肤', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40 };
/**
 * Both arrow buttons share this condition. The controller and page names have to match those in
 * `controllers` below.
 */
const onlyWithSeveralSkins = { c1: ['several'] };

/** Offers a special skin in exchange for goods. */
export const exchangeWnd = component('SkinExchangeWnd', WIDTH, HEIGHT, {
  controllers: { c1: ['one', 'several'], can: ['yes', 'no'] },
  parts: [
    windowBackground('ExchangeGround', campusPalette, windowFrame, [
      cover(innerPanel(campusPalette), 108, 128, 180, 180),
      picture(uiIcon('forward', 70, '#ff9e2c'), { x: 304, y: 184 }),
      cover(colorPanel('#ffd76a'), 396, 112, 212, 262),
    ]),
    windowCloseButton(windowFrame, { index: 2 }),
    place(primaryButton('ExchangeButton', campusPalette, 260, 84), {
      name: 'exchangeBtn',
      index: 3,
      x: 230,
      y: 398,
      title: '兑换',
    }),
    picture(null, { name: 'icon1', index: 5, x: 134, y: 150, width: 128, height: 128, fit: 'contain' }),
    picture(null, { name: 'icon2', index: 6, x: 412, y: 130, width: 180, height: 225, fit: 'contain' }),
    place(roundButton('RightButton', campusPalette.secondary, 72, uiIcon('right', 44)), {
      name: 'rightBtn',
      index: 7,
      x: 662,
      y: 240,
      visibleOn: onlyWithSeveralSkins,
    }),
    place(roundButton('LeftButton', campusPalette.secondary, 72, uiIcon('left', 44)), {
      name: 'leftBtn',
      index: 8,
      x: 58,
      y: 240,
      visibleOn: onlyWithSeveralSkins,
    }),
    text('', {
      name: 'numTF',
      index: 9,
      x: 108,
      y: 312,
      width: 180,
      height: 40,
      ...darkText(campusPalette, 32),
      color: '#3d8f6a',
      pages: { can: { no: { color: SHORTAGE_COLOR } } },
    }),
    text('', {
      name: 'name',
      index: 10,
      x: 58,
      y: 350,
      width: 280,
      height: 34,
      ...darkText(campusPalette, 22),
    }),
  ],
});
