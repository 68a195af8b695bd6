/*
 * Describes guns as plans and lets `longGun` turn each plan into a drawing. The plans are grouped
 * by kind of gun, and each group becomes an exported array in the same order. A gun is thus found
 * by its position, so inserting or sorting entries changes which drawing belongs to a number.
 */
import type { GunPlan } from './gunParts.ts';
import { longGun } from './gunParts.ts';
import { gatling, storm } from './heavyGuns.ts';

/**
 * Wherever they are given, here and in the tables below, `works` is at most `guard`, and `guard`
 * is less than `barrel`. AUG has 32, 32 and 80. Both bullpup rifles put the magazine `behind`.
 * Fields that are left out are for `longGun` to settle.
 */
const riflePlans: readonly GunPlan[] = [
  // G36C
  { stock: 'hollow', sight: 'carry', magazine: 'slanted', guard: 54, barrel: 66 },
  // 95式
  { stock: 'bullpup', magazine: 'behind', sight: 'carry', works: 26, guard: 54, barrel: 76 },
  // M4A1
  { stock: 'slider', magazine: 'slanted', sight: 'carry', guard: 62, barrel: 80 },
  // AUG
  { stock: 'bullpup', magazine: 'behind', sight: 'scope', works: 32, guard: 32, barrel: 80, extra: 'grip' },
  // AK47
  { stock: 'rifle', magazine: 'curved', guard: 56, barrel: 82 },
  // SCAR
  { stock: 'solid', magazine: 'straight', sight: 'dot', works: 50, guard: 62, barrel: 78, extra: 'grip' },
  // XM8
  { stock: 'hollow', magazine: 'drum', sight: 'scope', works: 46, guard: 66, barrel: 80, extra: 'grip' },
];

/**
 * An explicit `none`, as in the muzzle of the first plan or the sight of the last, is a choice of
 * its own and not the same as leaving the field out.
 */
const submachineGunPlans: readonly GunPlan[] = [
  // UZI
  { stock: 'wire', magazine: 'hand', works: 38, guard: 38, barrel: 52, muzzle: 'none' },
  // MP5
  { stock: 'slider', magazine: 'curved', works: 32, guard: 54, barrel: 64 },
  // MP7
  { stock: 'wire', magazine: 'hand', sight: 'dot', works: 36, guard: 44, barrel: 54, extra: 'grip' },
  // UMP45
  { stock: 'hollow', magazine: 'long', sight: 'dot', works: 44, guard: 52, barrel: 64 },
  // 汤姆逊
  { stock: 'rifle', magazine: 'drum', works: 36, guard: 56, barrel: 76, muzzle: 'brake' },
  // 野牛
  { stock: 'wire', magazine: 'helix', works: 32, guard: 58, barrel: 72 },
  // P90
  {
    stock: 'bullpup',
    magazine: 'above',
    sight: 'none',
    works: 40,
    guard: 48,
    barrel: 58,
    muzzle: 'silencer',
  },
];

/**
 * `bore` is set for just two guns here, 3 and 5. The M82 plan has no `guard`, so `longGun` has to
 * cope with `works` and `barrel` alone.
 */
const sniperRiflePlans: readonly GunPlan[] = [
  // 98K
  { stock: 'rifle', magazine: 'none', works: 30, guard: 66, barrel: 94, muzzle: 'none' },
  // M24
  { stock: 'rifle', magazine: 'short', sight: 'scope', works: 28, guard: 56, barrel: 94, muzzle: 'none' },
  // SVD
  { stock: 'hollow', magazine: 'slanted', sight: 'scope', works: 30, guard: 58, barrel: 90 },
  // VSS
  {
    stock: 'hollow',
    magazine: 'short',
    sight: 'scope',
    works: 36,
    guard: 36,
    barrel: 40,
    muzzle: 'silencer',
    bore: 3,
  },
  // AWM
  { stock: 'solid', magazine: 'short', sight: 'scope', works: 44, guard: 50, barrel: 86, muzzle: 'brake' },
  // M82
  {
    stock: 'solid',
    magazine: 'straight',
    sight: 'scope',
    works: 50,
    barrel: 84,
    muzzle: 'funnel',
    extra: 'bipod',
  },
  // 磁轨
  {
    stock: 'bullpup',
    magazine: 'none',
    sight: 'scope',
    works: 46,
    guard: 84,
    barrel: 92,
    muzzle: 'brake',
    bore: 5,
  },
];

/**
 * All plans in this table have a bipod. The two guns that do not fit a plan are added after the
 * drawing step.
 */
const machineGunPlans: readonly GunPlan[] = [
  // RPK
  { stock: 'rifle', magazine: 'drum', guard: 56, barrel: 88, extra: 'bipod' },
  // MG3
  { stock: 'solid', magazine: 'drum', works: 42, guard: 78, barrel: 84, muzzle: 'funnel', extra: 'bipod' },
  // M249
  { stock: 'solid', magazine: 'box', sight: 'carry', works: 40, guard: 60, barrel: 84, extra: 'bipod' },
  // PKM
  { stock: 'hollow', magazine: 'box', works: 42, guard: 42, barrel: 86, extra: 'bipod' },
  // M60
  {
    stock: 'solid',
    magazine: 'box',
    sight: 'dot',
    works: 38,
    guard: 66,
    barrel: 86,
    muzzle: 'brake',
    extra: 'bipod',
  },
];

/**
 * `map` also passes the index and the array, so a second parameter added to `longGun` would
 * receive the index here.
 */
export const rifles = riflePlans.map(longGun);
export const submachineGuns = submachineGunPlans.map(longGun);
export const sniperRifles = sniperRiflePlans.map(longGun);
/**
 * `gatling` and `storm` are finished drawings and skip `longGun`. The five plans take 0 to 4, so
 * these two are 5 and 6.
 */
export const machineGuns = [...machineGunPlans.map(longGun), gatling, storm];
