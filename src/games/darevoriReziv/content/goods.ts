import type { Art, Color } from '#kit';
import {
  art,
  bagSlot,
  fittedIntoSquare,
  gemStone,
  icon,
  line,
  moved,
  outlined,
  path,
  shadedPath,
} from '#kit';
import { armourPicture } from './armourPicture.ts';
import { armours } from './armours.ts';
import { armedBody } from './figures.ts';
import { dusk } from './palette.ts';
import { weapons } from './weapons.ts';

const ICON_SIZE = 96;

/**
 * Rotation of the weapon pictures in degrees. The keys are the weapon names in `weapons.ts`. Weapons that are not
 * listed are drawn diagonally.
 */
const weaponAngles: Partial<Record<keyof typeof weapons, number>> = {
  wp5: -15, // bow
  wp6: -30, // crossbow
  wp7: -30, // gun
  wp8: -30, // gun
  wp11: -15, // bow
  wp12: -30, // gun
};

const weaponPicture = (name: keyof typeof weapons): Art => {
  const { kind } = weapons[name];
  return fittedIntoSquare(armedBody.draw(weapons[name])[kind] ?? '', ICON_SIZE, weaponAngles[name]);
};

const tooth = art(
  ICON_SIZE,
  ICON_SIZE,
  moved(
    48,
    50,
    shadedPath('M-22 -34 Q0 -44 22 -34 Q26 -6 12 10 Q2 24 2 40 Q-12 26 -18 4 Q-26 -14 -22 -34 Z', '#f6ecd0'),
  ),
);
const singleScale = shadedPath('M-24 -24 Q0 -32 24 -24 V4 Q24 30 0 30 Q-24 30 -24 4 Z', '#e0503f', {
  inside: path('M-14 -16 Q0 -21 14 -16 V2 Q14 18 0 18 Q-14 18 -14 2 Z', '#ff8a5a'),
});
const dragonScales = art(
  ICON_SIZE,
  ICON_SIZE,
  moved(30, 60, singleScale) + moved(66, 60, singleScale) + moved(48, 33, singleScale),
);
const bones = icon('noto:bone', ICON_SIZE);
const gemPicture = (color: Color) => art(ICON_SIZE, ICON_SIZE, moved(14, 14, gemStone(color, 68).svg));

/** Pictures of items, by their names in the item table, and of coins and projectiles. */
export const goodsPictures: Readonly<Record<string, Art>> = {
  ...Object.fromEntries(
    Object.keys(weapons).map((name) => [name, weaponPicture(name as keyof typeof weapons)]),
  ),
  ...Object.fromEntries(Object.entries(armours).map(([name, look]) => [name, armourPicture(look)])),
  tooth,
  bones,
  ruby: gemPicture('#ff4f6a'),
  frostHeart: gemPicture('#6fe0ff'),
  darkStar: gemPicture('#a05aff'),
  scale: dragonScales,
  coin: icon('noto:coin', ICON_SIZE),
  // The projectile of guns. Bows and crossbows shoot arrows.
  slug: art(70, 24, line('M14 12 H60', '#ff8a2e', 10) + line('M34 12 H61', '#fff2b0', 6)),
  arrow: art(
    70,
    24,
    line('M6 12 H56', '#3a2a28', 9) +
      line('M6 12 H56', '#ffd27a', 4) +
      path('M50 3 L67 12 L50 21 Z', '#ffffff', outlined),
  ),
};

export const BagSlot = bagSlot('BagSlot', dusk, 84);
