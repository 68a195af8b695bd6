import { label, muzzleFlash, picture, shape } from '#kit';
import { GUN_HAND, GUN_SIZE } from '../../goods/guns.ts';

const MUZZLE = { x: 152, y: 25 } as const;
const RECOIL_PX = 12;

/** A gun in somebody's hands: it turns around its grip. */
export const gunComp = label('gunComp', ...GUN_SIZE, {
  anchor: [GUN_HAND[0] / GUN_SIZE[0], GUN_HAND[1] / GUN_SIZE[1]],
  clickThrough: true,
  parts: [
    picture(null, { name: 'icon', width: GUN_SIZE[0], height: GUN_SIZE[1] }),
    shape('none', { name: 'pt', index: 1, ...MUZZLE }),
    picture(muzzleFlash(84), { name: 'flash', ...MUZZLE, alpha: 0 }),
  ],
  transitions: {
    t0: {
      steps: [
        { part: 'icon', to: { x: -RECOIL_PX }, ms: 30 },
        { part: 'icon', at: 30, to: { x: 0 }, ms: 110 },
        {
          part: 'flash',
          from: { alpha: 1, scaleX: 0.7, scaleY: 0.7 },
          to: { scaleX: 1.1, scaleY: 1 },
          ms: 60,
        },
        { part: 'flash', at: 60, to: { alpha: 0 }, ms: 40 },
      ],
    },
  },
});
