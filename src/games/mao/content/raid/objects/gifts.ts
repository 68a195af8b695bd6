/*
 * Draws the gifts that are offered for a video and wraps them in two buttons. Both share the chest
 * drawing and the video badge, and their `type` controller decides which gift is visible. In
 * `giftBox` the gun page swaps the art of one picture, while `supplyGift` switches between two
 * pictures. The warning in `giftBox` needs two conditions at once: the type "gun" and `warns` set
 * to "yes".
 */
import type { IconName } from '#kit';
import {
  artAt,
  at,
  box,
  button,
  compose,
  disc,
  fineline,
  groundShadow,
  hop,
  icon,
  line,
  outlined,
  path,
  picture,
  slab,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';

/**
 * Centred on its origin, so each gift places it by its middle: the 24-unit icon starts at -12.
 */
const videoBadge = compose(
  artAt(-20, -20, 40, 40, disc(0, 0, 18, '#ff6a3c', outlined)),
  at(-12, -12, uiIcon('video', 24)),
);

/**
 * The icon is 52 wide and starts at -26, so it sits in the middle over the ribbon. The badge comes
 * last and covers the upper right corner.
 */
const giftChest = (color: `#${string}`, iconName: IconName) =>
  compose(
    artAt(
      -50,
      -74,
      100,
      86,
      groundShadow(44, 10) + slab(-40, -62, 80, 64, 10, color) + box(-6, -62, 12, 62, 0, '#ffe27a', fineline),
    ),
    at(-26, -56, icon(iconName, 52)),
    at(34, -58, videoBadge),
  );

const GIFT_BOX_SIZE = { width: 110, height: 100 } as const;
/**
 * Has to agree with the anchor of `giftBox`: 55 / 110 = 0.5 and 86 / 100 = 0.86. The hop also
 * starts from this y.
 */
const BASE_POSITION = { x: 55, y: 86 } as const;

/** A gift box on the map. It offers a video when the cat touches it. */
export const giftBox = button('GiftBox', GIFT_BOX_SIZE.width, GIFT_BOX_SIZE.height, {
  anchor: [0.5, 0.86],
  // `warns`: whether the new gun would replace one with accessories.
  controllers: { type: ['health', 'gun'], warns: ['no', 'yes'] },
  parts: [
    picture(giftChest('#7ed68a', 'noto:red-heart'), {
      name: 'box',
      ...BASE_POSITION,
      pages: { type: { gun: { art: giftChest('#5c9bf0', 'noto:water-pistol') } } },
    }),
    text('换下第一把枪\n它的配件会丢！', {
      x: -45,
      y: -56,
      width: 200,
      height: 60,
      ...whiteTextOn('#b8301c', 22),
      visibleOn: { type: ['gun'], warns: ['yes'] },
    }),
  ],
  transitions: { t0: hop('box', BASE_POSITION.y, 8, 620) },
});

/** A box with bullets that comes down on a parachute. */
const supplyBox = compose(
  artAt(
    -60,
    -150,
    120,
    162,
    groundShadow(44, 10) +
      line('M-38 -56 L-30 -92 M38 -56 L30 -92', '#3a2a28', 3.5) +
      path(
        'M-54 -92 Q-56 -146 0 -146 Q56 -146 54 -92 Q36 -104 18 -92 Q0 -104 -18 -92 Q-36 -104 -54 -92z',
        '#ffc83d',
        outlined,
      ) +
      path('M-18 -94 Q-16 -144 0 -144 Q16 -144 18 -94 Q0 -104 -18 -94z', '#ffffff') +
      slab(-42, -58, 84, 60, 8, '#8f6cc9') +
      line('M-22 -14 v-20 M0 -14 v-20 M22 -14 v-20', '#ffd65c', 12),
  ),
  at(38, -52, videoBadge),
);
const gunChest = giftChest('#5c9bf0', 'noto:water-pistol');

/** The supply of endless bullets. The player gets it for a video. */
export const supplyGift = button('lbBtn', 130, 170, {
  anchor: [0.5, 0.7],
  controllers: { type: ['health', 'gun', 'bullets'] },
  parts: [
    picture(supplyBox, { name: 'box', x: 65, y: 155, visibleOn: { type: ['bullets'] } }),
    picture(gunChest, { x: 65, y: 155, visibleOn: { type: ['gun', 'health'] } }),
  ],
});
