/*
 * Draws the shotguns in three ways: one by hand, three with a shared pump-action drawing and three
 * from plans for longGun. All end up as strings in one array, whose order identifies them.
 */
import { darker, line, OUTLINE } from '#kit';
import { BODY_COLOR, GRIP_ART, gunPart, longGun, rectanglePart, STEEL_COLOR } from './gunParts.ts';

/**
 * Both tubes start at x 30 and the body, painted later, reaches x 32, so it hides their ends; the
 * lower tube stops 8 before the barrel. The pump is 24 wide with grooves at 6, 12 and 18: a pumpX
 * of 44 gives a pump from 44 to 68 with grooves at 50, 56 and 62.
 */
const pumpGun = (barrelEnd: number, pumpX: number, stock: string) =>
  rectanglePart(30, -6, barrelEnd, -1, STEEL_COLOR) +
  rectanglePart(30, 0, barrelEnd - 8, 5, STEEL_COLOR) +
  gunPart(`M${pumpX} -1 H${pumpX + 24} V9 H${pumpX} Z`, BODY_COLOR) +
  line(`M${pumpX + 6} 2 v4 m6 -4 v4 m6 -4 v4`, darker(BODY_COLOR, 0.45), 2.4) +
  stock +
  gunPart('M-14 -9 H32 V6 H-14 Z', BODY_COLOR, 'M-9 -5 H26') +
  line('M10 -1 h12', OUTLINE, 3);
const woodenStock = gunPart('M-10 -8 L-46 2 L-48 17 L-38 18 L-14 9 L-4 6 Z', BODY_COLOR, 'M-42 6 l24 -7');
const doubleBarrel =
  rectanglePart(10, -9, 86, -3, STEEL_COLOR) +
  rectanglePart(10, -2, 86, 4, STEEL_COLOR) +
  woodenStock +
  gunPart('M-14 -9 H16 L20 6 H-14 Z', BODY_COLOR) +
  gunPart('M22 1 H50 L44 9 H22 Z', BODY_COLOR);

export const shotguns: readonly string[] = [
  doubleBarrel,
  // M870
  pumpGun(86, 44, woodenStock),
  // Short shotgun
  pumpGun(62, 36, GRIP_ART),
  // SPAS
  pumpGun(82, 44, GRIP_ART + gunPart('M-12 -8 L-44 -6 V2 L-12 3 Z', STEEL_COLOR)),
  // S12K
  longGun({
    stock: 'hollow',
    magazine: 'slanted',
    guardEnd: 58,
    barrelEnd: 78,
    muzzle: 'brake',
    barrelRadius: 4,
  }),
  // AA12
  longGun({
    stock: 'solid',
    magazine: 'drum',
    sight: 'carry',
    bodyEnd: 50,
    guardEnd: 58,
    barrelEnd: 76,
    barrelRadius: 4.5,
  }),
  // 雷霆
  longGun({
    stock: 'bullpup',
    magazine: 'drum',
    sight: 'dot',
    bodyEnd: 44,
    guardEnd: 60,
    barrelEnd: 74,
    muzzle: 'funnel',
    barrelRadius: 5,
  }),
];
