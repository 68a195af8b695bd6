/*
 * Shows a gun and plays its shot: the icon jumps back and returns within 140 ms, while the flash
 * at the muzzle is gone after 100 ms.
 */
import { label, muzzleFlash, picture, shape } from '#kit';
import { GRIP_POSITION, WEAPON_SIZE } from '../../goods/guns.ts';

/**
 * Shared by the empty part "pt" and the flash, so that both stay at the same point.
 */
const MUZZLE_POSITION = { x: 152, y: 25 } as const;
/**
 * Subtracted from x, since the muzzle is on the right.
 */
const RECOIL_PX = 12;

/** A gun in a fighter's hands. It turns around its grip. */
export const gunComp = label('gunComp', ...WEAPON_SIZE, {
  anchor: [GRIP_POSITION[0] / WEAPON_SIZE[0], GRIP_POSITION[1] / WEAPON_SIZE[1]],
  clickThrough: true,
  parts: [
    picture(null, { name: 'icon', width: WEAPON_SIZE[0], height: WEAPON_SIZE[1] }),
    shape('none', { name: 'pt', index: 1, ...MUZZLE_POSITION }),
    picture(muzzleFlash(84), { name: 'flash', ...MUZZLE_POSITION, alpha: 0 }),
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
