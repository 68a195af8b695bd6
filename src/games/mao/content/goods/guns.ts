import type { Art, Color } from '#kit';
import { art, dyed, moved } from '#kit';
import { machineGuns, rifles, sniperRifles, submachineGuns } from './weapons/longGuns.ts';
import { pistols } from './weapons/pistols.ts';
import { shotguns } from './weapons/shotguns.ts';

/** All pictures of weapons have this size. The grip is at `GRIP_POSITION`, and the muzzle points to the right. */
export const WEAPON_SIZE = [162, 68] as const;
export const GRIP_POSITION = [54, 28] as const;
export const weaponPicture = (svg: string): Art => art(...WEAPON_SIZE, moved(...GRIP_POSITION, svg));

/** The colours of the finishes. The index is the quality. */
const finishColors: readonly Color[] = Object.values({
  黑鹰: '#5d6575',
  沙暴: '#e3bb72',
  丛林: '#6da84f',
  海妖: '#43a5e8',
  紫电: '#a56bf0',
  赤焰: '#f0503c',
  黄金: '#ffc928',
});

/** The first index is the gun type, the second the number of the model. */
const drawingsByType = [rifles, submachineGuns, sniperRifles, machineGuns, shotguns, pistols] as const;

/**
 * One drawing per model, in the colours of all finishes. The keys are the names in the table: `qx`, the gun type, the
 * number of the model and the quality.
 */
export const gunPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  drawingsByType.flatMap((models, type) =>
    models.flatMap((svg, i) => {
      const drawing = weaponPicture(svg);
      return finishColors.map((color, quality) => [`qx${type}-${i + 1}-${quality}`, dyed(color, drawing)]);
    }),
  ),
);
