import { button, cover, hudPanel, picture, selectionFrame, text, whiteTextOn } from '#kit';
import { camp } from '../../palette.ts';

const [WIDTH, HEIGHT] = [164, 88];
/** Above the gun, because the keyboard hint covers the lower edge. */
const BULLET_TEXT = { y: 3, height: 30 } as const;

const onlyWhileCounted = { visibleOn: { bullets: ['counted'] } } as const;

/**
 * One of the cat's guns, with the number of loaded bullets and the reserve. The page "endless" is for guns that never run
 * out of bullets, "unused" for both guns while the cat wears the mecha.
 */
export const gunSlot = button('GunSlot', WIDTH, HEIGHT, {
  controllers: { chosen: ['no', 'yes'], bullets: ['counted', 'endless', 'unused'] },
  parts: [
    cover(hudPanel(camp), 0, 0, WIDTH, HEIGHT, {
      pages: { bullets: { unused: { art: hudPanel({ ...camp, hud: '#6f7780' }) } } },
    }),
    cover(selectionFrame(camp), 0, 0, WIDTH, HEIGHT, {
      visibleOn: { chosen: ['yes'], bullets: ['counted', 'endless'] },
    }),
    picture(null, {
      name: 'icon',
      x: 24,
      y: 32,
      width: 116,
      height: 49,
      fit: 'contain',
      pages: { bullets: { unused: { alpha: 0.4 } } },
    }),
    text('', {
      name: 'title',
      x: 12,
      width: 68,
      ...BULLET_TEXT,
      ...whiteTextOn(camp.hud, 26),
      align: 'right',
      ...onlyWhileCounted,
    }),
    text('', {
      name: 'reserveNum',
      index: 6,
      x: 82,
      width: 72,
      ...BULLET_TEXT,
      ...whiteTextOn(camp.hud, 22),
      color: '#ffe27a',
      align: 'left',
      ...onlyWhileCounted,
    }),
    text('空手', {
      name: 'empty',
      width: WIDTH,
      height: HEIGHT - 6,
      ...whiteTextOn(camp.hud, 24),
      alpha: 0.6,
    }),
    text('∞', {
      width: WIDTH,
      ...BULLET_TEXT,
      ...whiteTextOn(camp.hud, 34),
      color: '#ffe27a',
      visibleOn: { bullets: ['endless'] },
    }),
  ],
});
