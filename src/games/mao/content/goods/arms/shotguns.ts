/*
 * Draws the shotguns in three ways: one by hand, three with `pumpGun`, and three from plans with
 * `longGun`. All end up as strings in one array, whose order numbers them.
 */
import { darker, line, OUTLINE } from '#kit';
import { BODY, block, GRIP, longGun, part, STEEL } from './gunParts.ts';

/**
 * `pumpGun(86, 44, butt)` draws the upper tube to x 86, the lower one to 78 and the pump from 44
 * to 68, with grooves at 50, 56 and 62. The stock comes before the body, which covers the joint.
 */
const pumpGun = (barrel: number, pump: number, stock: string) =>
  block(30, -6, barrel, -1, STEEL) +
  block(30, 0, barrel - 8, 5, STEEL) +
  part(`M${pump} -1 H${pump + 24} V9 H${pump} Z`, BODY) +
  line(`M${pump + 6} 2 v4 m6 -4 v4 m6 -4 v4`, darker(BODY, 0.45), 2.4) +
  stock +
  part('M-14 -9 H32 V6 H-14 Z', BODY, 'M-9 -5 H26') +
  line('M10 -1 h12', OUTLINE, 3);
const butt = part('M-10 -8 L-46 2 L-48 17 L-38 18 L-14 9 L-4 6 Z', BODY, 'M-42 6 l24 -7');
const doubleBarrel =
  block(10, -9, 86, -3, STEEL) +
  block(10, -2, 86, 4, STEEL) +
  butt +
  part('M-14 -9 H16 L20 6 H-14 Z', BODY) +
  part('M22 1 H50 L44 9 H22 Z', BODY);

/**
 * `stock` accepts any drawing, so the SPAS passes a grip with a steel part added.
 */
export const shotguns: readonly string[] = [
  doubleBarrel,
  // M870
  pumpGun(86, 44, butt),
  // 短喷
  pumpGun(62, 36, GRIP),
  // SPAS
  pumpGun(82, 44, GRIP + part('M-12 -8 L-44 -6 V2 L-12 3 Z', STEEL)),
  // S12K
  longGun({ stock: 'hollow', magazine: 'slanted', guard: 58, barrel: 78, muzzle: 'brake', bore: 4 }),
  // AA12
  longGun({ stock: 'solid', magazine: 'drum', sight: 'carry', works: 50, guard: 58, barrel: 76, bore: 4.5 }),
  // 雷霆
  longGun({
    stock: 'bullpup',
    magazine: 'drum',
    sight: 'dot',
    works: 44,
    guard: 60,
    barrel: 74,
    muzzle: 'funnel',
    bore: 5,
  }),
];
