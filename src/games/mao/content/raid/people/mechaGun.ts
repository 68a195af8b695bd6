import { art, box, disc, fineline, line, moved, outlined, slab } from '#kit';
import { GRIP_POSITION, WEAPON_SIZE } from '../../goods/guns.ts';

/** The mecha's machine gun, drawn like the other guns with the grip at `GRIP_POSITION`. */
export const mechaGun = art(
  ...WEAPON_SIZE,
  moved(
    ...GRIP_POSITION,
    box(26, -16, 74, 9, 4, '#a9b0be', fineline) +
      box(26, -5, 78, 10, 4, '#dfe5ee', fineline) +
      box(26, 7, 74, 9, 4, '#8f98a8', fineline) +
      box(88, -19, 10, 38, 4, '#5a6b7c', outlined) +
      slab(-44, -22, 74, 44, 12, '#ff8a3d') +
      disc(-8, 0, 11, '#ffc83d', fineline) +
      line('M-34 -12 h14', '#ffd9b0', 5),
  ),
);
