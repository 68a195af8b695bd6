/*
 * Draws something lying on the ground as one small label whose controller `c1` chooses between an
 * item, a coin and a diamond. An item shows a glow and the `icon` picture, which starts out empty.
 * Coins and diamonds share the `money` picture, which changes its art for diamonds. The two
 * transitions differ in the picture they move, so the one played has to suit the chosen page.
 */
import { artAt, glow, groundShadow, hop, icon, label, picture, text, whiteTextOn } from '#kit';

const DROP_SIZE = 54;
/**
 * Anchor and position belong together: both put the middle of a picture at 27, 27, so glow, icon
 * and money lie exactly over each other.
 */
const centered = { anchor: [0.5, 0.5], x: DROP_SIZE / 2, y: DROP_SIZE / 2 } as const;

/** An item, coins or diamonds on the ground. */
export const droppedItem = label('MapTool', DROP_SIZE, DROP_SIZE, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  controllers: { c1: ['item', 'coin', 'diamond'] },
  parts: [
    picture(artAt(-24, -8, 48, 16, groundShadow(20, 6)), { x: DROP_SIZE / 2, y: DROP_SIZE }),
    picture(glow(DROP_SIZE + 18, '#fff6c8'), { ...centered, visibleOn: { c1: ['item'] } }),
    picture(null, {
      name: 'icon',
      ...centered,
      width: DROP_SIZE,
      height: DROP_SIZE,
      fit: 'contain',
      visibleOn: { c1: ['item'] },
    }),
    picture(icon('noto:coin', 46), {
      name: 'money',
      ...centered,
      visibleOn: { c1: ['coin', 'diamond'] },
      pages: { c1: { diamond: { art: icon('noto:gem-stone', 46) } } },
    }),
    text('', {
      name: 'title',
      x: DROP_SIZE / 2 - 6,
      y: DROP_SIZE - 24,
      width: 50,
      height: 30,
      ...whiteTextOn('#5b6470', 24),
    }),
  ],
  transitions: {
    show: hop('icon', DROP_SIZE / 2, 8, 520),
    shine: hop('money', DROP_SIZE / 2, 8, 520),
  },
});
