import type { ComponentSource } from '#kit';
import {
  bagSlot,
  button,
  closeButton,
  component,
  cover,
  hudPanel,
  icon,
  list,
  picture,
  place,
  renamed,
  rimmed,
  text,
} from '#kit';
import { campus } from '../../palette.ts';

const [WIDTH, HEIGHT] = [430, 214];
const ITEM = { width: 128, height: 150 } as const;
const SLOT = 92;

/** One thing in a box: a press takes it. */
const boxGoods = button('BoxGoods', ITEM.width, ITEM.height, {
  parts: [
    place(renamed(bagSlot('BoxSlot', campus, SLOT), { worth: 'quality' }), {
      name: 'slot',
      x: ITEM.width / 2,
      y: SLOT / 2,
      anchor: [0.5, 0.5],
      touchable: false,
    }),
    text('', { name: 'title', y: SLOT, width: ITEM.width, height: 28, ...rimmed(campus.hud, 22) }),
    picture(icon('noto:coin', 24), { x: 8, y: SLOT + 30 }),
    text('', {
      name: 'price',
      x: 34,
      y: SLOT + 28,
      width: 88,
      height: 28,
      ...rimmed(campus.hud, 22),
      color: '#ffe27a',
      align: 'left',
    }),
  ],
  transitions: {
    t0: {
      steps: [
        {
          part: 'slot',
          from: { scaleX: 0, scaleY: 0 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 340,
          ease: 'backOut',
        },
      ],
    },
  },
});

/** What lies in the open box. Only where two share a screen it is closed by hand. */
export const boxPanel = (name: string, closes: boolean): ComponentSource =>
  component(name, WIDTH, HEIGHT, {
    parts: [
      cover(hudPanel(campus), 0, 0, WIDTH, HEIGHT),
      text('点一下拿走', { y: 6, width: WIDTH, height: 32, ...rimmed(campus.hud, 22) }),
      list(boxGoods, {
        name: 'list',
        x: 13,
        y: 46,
        width: WIDTH - 26,
        height: ITEM.height,
        layout: 'row',
        gap: 10,
        scroll: 'none',
        select: 'none',
      }),
      ...(closes ? [place(closeButton('BoxClose', 64), { name: 'closeBtn', x: WIDTH - 14, y: 14 })] : []),
    ],
  });
